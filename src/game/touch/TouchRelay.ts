import { Component, type TouchEvent } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';
import type { TouchHandler } from './relay.ts';

/** Listens to the touches of its node, from the start or after the activating event. */
export abstract class TouchRelay extends Component {
  eventActivation = false;
  event = '';
  clickEvents: TouchHandler[] = [];
  clicknum = 0;
  /** Touches count this far beyond the node, whose picture is larger. */
  touchReach = 24;

  protected abstract ontouchStart(event: TouchEvent): void;
  protected ontouchMove?(event: TouchEvent): void;
  protected abstract ontouchEnd(event: TouchEvent): void;

  override onLoad(): void {
    if (this.eventActivation) EventCenter.regisEvent(this.event, this.addEvent, this);
    else this.addEvent();
  }
  override onDestroy(): void {
    this.removeEvent();
  }
  /** Can be called repeatedly: a node adds the same listener only once. */
  addEvent(): void {
    this.node.on('touch-start', this.ontouchStart, this);
    if (this.ontouchMove) this.node.on('touch-move', this.ontouchMove, this);
    this.node.on('touch-end', this.ontouchEnd, this);
    this.node.on('touch-cancel', this.ontouchEnd, this);
  }
  removeEvent(): void {
    if (this.eventActivation) EventCenter.removeEvent(this.event, this.addEvent, this);
    this.node.offTarget(this);
  }

  // ------------------------------------------------------------ no screen uses these at present

  onActivation(): void {
    this.addEvent();
  }
}
