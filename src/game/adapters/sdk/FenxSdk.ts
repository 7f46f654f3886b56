import { guarded } from '#engine';
import { isPlain, safeCopy } from '../../common/collections.ts';
import { launchOptions } from '../../platform/hostObject.ts';
import type { Launch, Services, SystemInfo } from '../../platform/hostServices.ts';
import { servers } from '../../platform/servers.ts';
import { ObjUtil } from './ObjUtil.ts';

export type Done<T = any> = (value: T) => void;
/** Data about a player, from the back end and the host. */
export interface User {
  id?: number;
  uid?: string;
  openid?: string;
  openId?: string;
  nickName?: string;
  avatarUrl?: string;
  userName?: string;
  userHead?: string;
  userinfo?: { anonymous_openid?: string; userName?: string; userHead?: string };
  orguserinfo?: unknown;
  rawData?: string;
  fromuserbutton?: boolean;
}
/** Sent with every request, except for its callbacks. */
export interface Config {
  FENXAPPKEY?: string;
  FENXAUTH?: number;
  FENXVERSION?: string;
  APPID?: string;
  VANDU_APPKEY?: string;
  VADNU_APPKEY?: string;
  getToken?: string;
  debug?: boolean;
  api_url?: string;
  login_url?: string;
  enable?: boolean;
  savedir?: string;
  launcheroption?: Launch;
  sysinfo?: SystemInfo;
  start_res?: Launch;
  /** Keys of events that the back end does not want. */
  skip_event?: string[];
  userinfo?: User;
  puserinfo?: unknown;
  vandu_sdk_init?: boolean;
  vandu_sdk?: string;
  vandu_active_anonymous?: string;
  vandu_active_openId?: string;
  onLoginned?: Done<User>;
  onShow?: Done<Launch>;
  onHide?: Done<unknown>;
  onError?: Done<unknown>;
  /** Gets the remote configuration. */
  parse?: Done;
}
export interface LoginOptions<Answer = any> extends Partial<WechatMinigame.CreateUserInfoButtonOption> {
  success?: Done<Answer>;
  fail?: Done;
  /** Logs in without asking for name and picture. */
  skipuserinfo?: boolean;
  puserinfo?: unknown;
  openid?: string;
  /** Gets the host's own button, on hosts that tell the name only after a tap on one. */
  createbutton?: Done<WechatMinigame.UserInfoButton>;
}
/** Options of a jump to another game of the host. */
export interface Jump extends WechatMinigame.NavigateToMiniProgramOption {
  op?: string;
  name?: string;
  fromkey?: string;
}

/** Storage key of the player's data. */
export const RECORD = 'fenx4096user.json';
/** Functions that an answer of the back end may call, here and on the host. */
const OWN_COMMANDS = ['getToken', 'setuserinfo', 'parseconfig'];
const JUMPS = ['navigateToMiniProgram'] as const;
const PROFILE = 'scope.userInfo';
const RETURNS = ['跳转成功回调', '跳转失败', '跳转取消'];
/** Seconds. Hosts send only some ten requests at a time, so a back end that hangs would delay the game's pictures. */
const PATIENCE = 10;

/**
 * Client of our back end: login, analytics and remote configuration. It is added to the host's global object as
 * `fenxapi`. Subclasses store, log in and ask for the name as their host does.
 */
export abstract class FenxSdk<Host extends Services = Services> {
  config: Config = {};
  /** The remote configuration, once it has arrived. */
  data?: Record<string, any>;
  /** Set by the caller who asks for a token. */
  getToken?: Done<string>;
  /** The host's part of the address. */
  protected abstract readonly hostPath: string;

  constructor(protected readonly host: Host) {}

  /** May be called again: the new configuration replaces the old one. */
  init(config: Config): void {
    this.config = config;
    const base = `${servers.backEnd}/${this.hostPath}/${config.FENXAPPKEY}/${config.FENXVERSION}`;
    const members: Config = { api_url: `${base}/api`, login_url: `${base}/login`, enable: false, savedir: '' };
    Object.assign(config, members);
    // called by the loading screen: the game has to start without its back end, too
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
  protected functions(): Partial<Services> {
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
    for (const name of ['onAppShow', 'onShow'] as const) host[name]?.((told) => this.onShow(told));
    for (const name of ['onAppHide', 'onHide'] as const) host[name]?.((told: unknown) => this.onHide(told));
    host.onError?.((told) => {
      this.log('onError', told);
      this.onError(told);
    });
    host.onNavigateToMiniProgram?.((told) => {
      const event = RETURNS[told.errCode];
      if (event) this.sendevent(event, told);
    });
  }
  /** Only in debug mode, because requests and answers contain data about the player. */
  protected log(...what: unknown[]): void {
    if (this.config.debug) console.log(...what);
  }

  // ------------------------------------------------------------ the player

  protected readUser(done: Done<User | null>): void {
    const user = guarded('stored player', () => this.host.getStorageSync(RECORD));
    done(isPlain(user) ? user : null);
  }
  protected writeUser(user: object): void {
    guarded('storing the player', () => this.host.setStorageSync(RECORD, user));
  }
  protected isKnown = (user: User): boolean => !!user.openId;
  protected hasName = (user: User): boolean => !!user.openId && !!user.nickName;

  #checkLogin(): void {
    // a login under way belongs to the configuration that it began with
    const { config } = this;
    const known = (user: User) => {
      this.onLogin(user);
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
  /** Called once the player is logged in. */
  protected onLogin(_user: User): void {}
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
  /** Asks the player for name and picture. */
  protected askForName(options: LoginOptions, user: User, _answer: unknown): void {
    const { host } = this;
    const refused = (error: unknown) => options.fail?.(error);
    const fetch = () =>
      host.getUserInfo({
        withCredentials: true,
        success: (told) => {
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
      success: ({ authSetting }) => (this.maySee(authSetting) ? fetch() : authorize()),
      fail: this.asksAgain ? authorize : fetch,
    });
  }
  protected readonly asksAgain: boolean = false;
  protected maySee = (granted?: WechatMinigame.AuthSetting): boolean => !!granted?.[PROFILE];
  protected profileOf = (told?: User & { userInfo?: User }): User | undefined => told?.userInfo;
  protected named(user: User, profile: User, told: unknown): void {
    Object.assign(user, safeCopy(profile));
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
    Object.assign(user, safeCopy(fields));
    this.sendevent('updateuserinfo', user);
    this.log('local write');
    this.writeUser(user);
  }

  // ------------------------------------------------------------ events and remote configuration

  sendevent(key: string, payload?: unknown, done?: Done): void {
    if (this.config.skip_event?.includes(key)) return;
    this.post(this.config.api_url, { event: { key, obj: payload }, config: this.config }, (answer) => {
      this.#runCommands(answer?.data);
      done?.(answer);
    });
  }
  syncdata(): void {
    this.post(this.config.api_url, this.config, (answer) => {
      this.#runCommands(answer);
      if (isPlain(answer?.data)) this.parseconfig(answer.data);
    });
  }
  parseconfig(switches: Record<string, any>): void {
    this.data = switches;
    if (switches.mergeconfig && isPlain(switches.mergerconfig))
      this.config = { ...this.config, ...safeCopy(switches.mergerconfig) };
    this.config.parse?.(switches);
  }
  /** Sets the handler of the remote configuration, which may be called at once. */
  registerHandler(handler: Done): void {
    if (this.data) handler(this.data);
    else this.config.parse = handler;
  }
  getconfig(): Config {
    return this.config;
  }

  #runCommands(answer: unknown): void {
    if (!isPlain(answer)) return;
    const { fenxop, op } = answer as { fenxop?: string; op?: string };
    if (fenxop && OWN_COMMANDS.includes(fenxop)) (this as any)[fenxop]?.(answer[fenxop]);
    const jump = JUMPS.find((name) => name === op);
    if (jump) this.host[jump]?.(answer[jump] as Jump);
  }
  /** Fails without an address. */
  protected post(url: string | undefined, body: object, done: Done, fail?: Done): void {
    const failed = (error: unknown) => {
      this.log('syncdata err=', error);
      fail?.(error);
    };
    if (!servers.backEnd || !url) return failed('no address');
    const heard = (answer: any) => done(answer?.data ?? answer);
    const data = ObjUtil.clonJson(body);
    const timeout = 1000 * PATIENCE;
    this.host.request({ url, data, method: 'POST', dataType: 'json', timeout, success: heard, fail: failed });
  }

  // ------------------------------------------------------------ the game's life

  onShow(told: Launch): void {
    this.config.start_res = told;
    this.sendevent('onShow', told);
    this.config.onShow?.(told);
  }
  onHide(told: unknown): void {
    this.sendevent('onHide', told);
    this.config.onHide?.(told);
  }
  onError(told: unknown): void {
    this.config.onError?.(told);
  }
  /** Jumps to another game of the host. */
  touch(options: Jump): void {
    const ended = (ok: boolean) => (told: { errMsg: string }) => {
      this.touched(options, ok);
      (ok ? options.success : options.fail)?.(told);
    };
    const success = ended(true);
    const fail = ended(false);
    const jump = JUMPS.find((name) => name === options.op);
    if (jump && this.host[jump]) this.host[jump]({ ...options, success, fail });
    else fail({ errMsg: `no way "${options.op}"` });
  }
  protected touched(options: Jump, ok: boolean): void {
    this.sendevent(ok ? '跳转成功回调' : '跳转失败', options);
  }
}

function parsed(text: string): any {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
