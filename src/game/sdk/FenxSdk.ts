import { guarded } from '#engine';
import { ObjUtil } from '../common/ObjUtil.ts';
import { isPlain, safeEntries } from '../data/collections.ts';
import { launchOptions } from '../platform/hostObject.ts';
import { servers } from '../platform/servers.ts';

export type Done<T = any> = (value: T) => void;
export type User = Record<string, any>;
/** Travels whole, without its hooks, in every request. */
export interface Config {
  [more: string]: any;
  FENXAPPKEY?: string;
  FENXVERSION?: string;
  APPID?: string;
  VANDU_APPKEY?: string;
  VADNU_APPKEY?: string;
  debug?: boolean;
  /** Keys of events that the back end does not want. */
  skip_event?: string[];
  userinfo?: User;
  onLoginned?: Done<User>;
  onShow?: Done;
  onHide?: Done;
  onError?: Done;
  /** Gets the switches. */
  parse?: Done;
}
export interface LoginOptions {
  [more: string]: any;
  success?: Done;
  fail?: Done;
  /** Only who it is, without asking for name and picture. */
  skipuserinfo?: boolean;
  puserinfo?: unknown;
}

/** Under this key the host keeps who the player is. */
export const RECORD = 'fenx4096user.json';
/** What an answer of the back end may set going here and on the host. */
const OWN_COMMANDS = ['getToken', 'setuserinfo', 'parseconfig'];
const JUMPS = ['navigateToMiniProgram'];
const PROFILE = 'scope.userInfo';
const RETURNS = ['跳转成功回调', '跳转失败', '跳转取消'];
/** Seconds. Hosts send only some ten requests at a time: a back end that hangs would keep the game's pictures waiting. */
const PATIENCE = 10;

/**
 * The way to the maker's back end: who the player is, what he does, which switches hold. It stands on the host's global
 * object as `fenxapi`. Hosts differ in how they store, log in and tell names.
 */
export abstract class FenxSdk {
  config: Config = {};
  /** The switches, once they have come. */
  data?: Record<string, any>;
  /** Set by who asks for a token. */
  getToken?: Done<string>;
  /** The host's part of the address. */
  protected abstract readonly word: string;

  constructor(protected readonly host: any) {}

  /** May be called again: the new configuration replaces the old one. */
  init(config: Config): void {
    this.config = config;
    const base = `${servers.backEnd}/${this.word}/${config.FENXAPPKEY}/${config.FENXVERSION}`;
    Object.assign(config, { api_url: `${base}/api`, login_url: `${base}/login`, enable: false, savedir: '' });
    // the loading screen calls this: without its back end the game still starts
    guarded('back end', () => {
      this.begin();
      config.launcheroption = launchOptions(this.host);
      Object.assign(this.host, this.functions());
      guarded('what the host tells', () => this.#listen());
      this.#checkLogin();
      this.syncdata();
    });
  }
  protected begin(): void {
    this.config.sysinfo = this.host.getSystemInfoSync?.();
  }
  /** What the game finds on the host's global object. */
  protected functions(): Record<string, unknown> {
    return {
      fenxSendEvent: (key: string, payload?: unknown, done?: Done) => this.sendevent(key, payload, done),
      fenxLogin: (options?: LoginOptions) => this.fenxlogin(options),
      fenxRegisterHandler: (handler: Done) => this.registerHandler(handler),
      fenxGetConfig: () => this.getconfig(),
      fenxTouch: (options: LoginOptions) => this.touch(options),
    };
  }
  #listen(): void {
    const { host } = this;
    for (const name of ['onAppShow', 'onShow']) host[name]?.((told: unknown) => this.onShow(told));
    for (const name of ['onAppHide', 'onHide']) host[name]?.((told: unknown) => this.onHide(told));
    host.onError?.((told: unknown) => {
      this.log('onError', told);
      this.onError(told);
    });
    host.onNavigateToMiniProgram?.((told: { errCode: number }) => {
      const event = RETURNS[told.errCode];
      if (event) this.sendevent(event, told);
    });
  }
  /** Only when asked for: the configuration and what comes back name the player. */
  protected log(...what: unknown[]): void {
    if (this.config.debug) console.log(...what);
  }

  // ------------------------------------------------------------ the player

  protected readUser(done: Done<User | null>): void {
    const user = guarded('stored player', () => this.host.getStorageSync(RECORD));
    done(isPlain(user) ? user : null);
  }
  protected writeUser(user: User): void {
    guarded('storing the player', () => this.host.setStorageSync(RECORD, user));
  }
  protected isKnown = (user: User): boolean => !!user.openId;
  protected hasName = (user: User): boolean => !!user.openId && !!user.nickName;

  #checkLogin(): void {
    // a login under way belongs to the configuration that it began with
    const { config } = this;
    const known = (user: User) => {
      this.greet(user);
      config.onLoginned?.(user);
    };
    this.readUser((user) => {
      if (user && this.isKnown(user)) {
        this.log('local read, skip login');
        return known(this.#adopt(user));
      }
      this.log('need login');
      this.login({ skipuserinfo: true, success: ({ data }) => known(data) });
    });
  }
  /** The player is known from now on. */
  protected greet(_user: User): void {}
  #adopt(user: User): User {
    if (typeof user.userinfo === 'string') user.userinfo = parsed(user.userinfo);
    this.config.userinfo = user;
    return user;
  }

  protected readonly forcesLogin: boolean = true;
  login(options: LoginOptions): void {
    this.host.login({
      ...(this.forcesLogin && { force: !options.skipuserinfo }),
      success: (puserinfo: unknown) => this.codelogin(Object.assign(options, { puserinfo })),
      fail: (error: unknown) => options.fail?.(error),
    });
  }
  codelogin(options: LoginOptions): void {
    this.config.puserinfo = options.puserinfo;
    const heard = (answer: any) => {
      if (answer?.ret !== 0 || !isPlain(answer.data)) return options.fail?.(answer);
      const user: User = answer.data;
      this.identify(user);
      this.#adopt(user);
      this.writeUser(user);
      if (options.skipuserinfo) options.success?.(answer);
      else this.askForName(options, user, answer);
    };
    this.post(this.config.login_url, this.config, heard, options.fail);
  }
  protected identify(user: User): void {
    if (user.openid) user.openId = user.openid;
  }
  /** Name and picture, if the player allows it. */
  protected askForName(options: LoginOptions, user: User, _answer: unknown): void {
    const { host } = this;
    const refused = (error: unknown) => options.fail?.(error);
    const fetch = () =>
      host.getUserInfo({
        withCredentials: true,
        success: (told: any) => {
          const profile = this.profileOf(told);
          if (!profile) return refused(told);
          this.named(user, profile, told);
          options.success?.(user);
          this.sendevent('updateuserinfo', user);
        },
        fail: refused,
      });
    const authorize = () => host.authorize({ scope: PROFILE, success: fetch, fail: refused });
    host.getSetting({
      success: ({ authSetting }: { authSetting?: Record<string, boolean> }) =>
        this.maySee(authSetting) ? fetch() : authorize(),
      fail: this.asksAgain ? authorize : fetch,
    });
  }
  protected readonly asksAgain: boolean = false;
  protected maySee = (granted?: Record<string, boolean>): boolean => !!granted?.[PROFILE];
  protected profileOf = (told: any): User | undefined => told?.userInfo;
  protected named(user: User, profile: User, told: unknown): void {
    for (const [name, value] of safeEntries(profile)) user[name] = value;
    user.orguserinfo = ObjUtil.clonJson(told);
    this.writeUser(user);
    this.config.userinfo = user;
  }

  fenxlogin(options: LoginOptions = {}): void {
    this.readUser((user) => {
      if (!user || !this.hasName(user)) return this.login(options);
      const { fromuserbutton: _, ...known } = user;
      options.success?.(known);
    });
  }
  setuserinfo(fields: User): void {
    const user = (this.config.userinfo ??= {});
    for (const [name, value] of safeEntries(fields)) user[name] = value;
    this.sendevent('updateuserinfo', user);
    this.log('local write');
    this.writeUser(user);
  }

  // ------------------------------------------------------------ events and switches

  sendevent(key: string, payload?: unknown, done?: Done): void {
    if (this.config.skip_event?.includes(key)) return;
    this.post(this.config.api_url, { event: { key, obj: payload }, config: this.config }, (answer) => {
      this.#carryOut(answer?.data);
      done?.(answer);
    });
  }
  syncdata(): void {
    this.post(this.config.api_url, this.config, (answer) => {
      this.#carryOut(answer);
      if (isPlain(answer?.data)) this.parseconfig(answer.data);
    });
  }
  parseconfig(switches: Record<string, any>): void {
    this.data = switches;
    if (switches.mergeconfig && isPlain(switches.mergerconfig))
      this.config = { ...this.config, ...Object.fromEntries(safeEntries(switches.mergerconfig)) };
    this.config.parse?.(switches);
  }
  /** One handler; it comes at once when the switches are there. */
  registerHandler(handler: Done): void {
    if (this.data) handler(this.data);
    else this.config.parse = handler;
  }
  getconfig(): Config {
    return this.config;
  }

  #carryOut(answer: unknown): void {
    if (!isPlain(answer)) return;
    const { fenxop, op } = answer as { fenxop?: string; op?: string };
    if (fenxop && OWN_COMMANDS.includes(fenxop)) (this as any)[fenxop]?.(answer[fenxop]);
    if (op && JUMPS.includes(op)) this.host[op]?.(answer[op]);
  }
  /** Without an address nobody is asked, and the game runs on. */
  protected post(url: string, body: object, done: Done, fail?: Done): void {
    const failed = (error: unknown) => {
      this.log('syncdata err=', error);
      fail?.(error);
    };
    if (!servers.backEnd) return failed('no address');
    const heard = (answer: any) => done(answer?.data ?? answer);
    const data = ObjUtil.clonJson(body);
    const request = { url, data, method: 'POST', dataType: 'json', timeout: 1000 * PATIENCE };
    this.host.request({ ...request, success: heard, fail: failed });
  }

  // ------------------------------------------------------------ the game's life

  onShow(told: any): void {
    this.config.start_res = told;
    this.sendevent('onShow', told);
    this.config.onShow?.(told);
  }
  onHide(told: any): void {
    this.sendevent('onHide', told);
    this.config.onHide?.(told);
  }
  onError(told: any): void {
    this.config.onError?.(told);
  }
  /** To another game of the host. */
  touch(options: LoginOptions): void {
    const ended = (ok: boolean) => (told: unknown) => {
      this.touched(options, ok);
      (ok ? options.success : options.fail)?.(told);
    };
    const [success, fail] = [ended(true), ended(false)];
    if (JUMPS.includes(options.op) && this.host[options.op]) this.host[options.op]({ ...options, success, fail });
    else fail({ errMsg: `no way "${options.op}"` });
  }
  protected touched(options: LoginOptions, ok: boolean): void {
    this.sendevent(ok ? '跳转成功回调' : '跳转失败', options);
  }
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
