import type { TextInput } from '#engine/host/Host';

/** A text field above the game, high enough that no keyboard covers it. */
export function textField(parent: HTMLElement): TextInput {
  let close = () => {};
  return {
    open({ text, maxLength, multiline }, events) {
      close();
      const field = document.createElement(multiline ? 'textarea' : 'input');
      field.className = 'text-field';
      field.value = text;
      if (maxLength > 0) field.maxLength = maxLength;
      let open = true;
      const end = () => {
        if (!open) return;
        open = false;
        close = () => {};
        field.remove();
        events.ended(field.value);
      };
      close = end;
      field.addEventListener('input', () => events.changed(field.value));
      field.addEventListener('blur', end);
      field.addEventListener('keydown', (event) => {
        const { key, isComposing, keyCode } = event as KeyboardEvent;
        // keys that choose a Chinese word don't end the input; Safari marks the last one only by keyCode 229
        if (isComposing || keyCode === 229) return;
        if (key === 'Escape' || (key === 'Enter' && !multiline)) end();
      });
      parent.append(field);
      field.focus();
      field.select();
    },
    close: () => close(),
  };
}
