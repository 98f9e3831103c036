import { EventEmitter } from "node:events";
import { vi } from "vitest";
import type { WebSocket } from "ws";
import texts from "../../content/config/CLanguage";
import { CfgMgr, EventSystem, GameEvent, GameModelEntry, ports, StateType } from "../../src/base";
import type { CheckBoxData } from "../../src/base/CheckBoxData";
import { BattleLine } from "../../src/battle/BattleLine";
import { GameCtrl } from "../../src/battle/GameCtrl";
import { listenForBattles } from "../../src/battle/listen";
import { checkMix, MixParam } from "../../src/battle/rules/board/runs";
import { dayAward, grant, pick } from "../../src/battle/rules/progress/Awards";
import { GameUI } from "../../src/battle/screens/hud/GameUI";
import { engineTimer, FrameLoop, loader } from "../../src/engine";
import { type SocketLike, setSocketFactory } from "../../src/engine/io/socket";
import { LoginModel } from "../../src/features/login/LoginModel";
import { PlatformManager } from "../../src/features/platform/PlatformManager";
import { PlatformType } from "../../src/features/platform/Q7Platform";
import { PlayerModel } from "../../src/features/player/PlayerModel";
import { GuideModel } from "../../src/features/tutorial/GuideModel";
import { bindRooms } from "../../src/main/bindings";
import { bindFeatures } from "../../src/main/features";
import { gameModels } from "../../src/main/models";
import { MainSocket } from "../../src/net/MainSocket";
import { ServerFrame } from "../../src/net/schema/frame";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { FightState, View } from "../../src/shared/battle";
import { UIMgr } from "../../src/ui";
import { Connection } from "../connection";
import type { Game } from "../game";
import { content } from "./content";

/** Milliseconds of a frame. */
const Frame = 50;

/** A line in memory. Its frames arrive one by one, when the clock moves. */
class Wire {
  readonly client = { readyState: 0, binaryType: "" } as SocketLike & { readyState: number };
  readonly #server = new EventEmitter();
  #onTheWay: (() => void)[] = [];

  constructor(
    game: Game,
    /** Called for each frame that has arrived. */
    readonly passed: () => void,
    /** Milliseconds by which answers come later, by message. Whatever follows them does, too. */
    delays: ReadonlyMap<number, number>,
  ) {
    let free = 0;
    const socket = Object.assign(this.#server, {
      send: (frame: Buffer) => {
        const arrive = () => this.client.onmessage?.({ data: Uint8Array.from(frame).buffer });
        const now = Date.now();
        free = Math.max(free, now + (delays.get(frame.readUInt16LE(ServerFrame.IdAt)) ?? 0));
        if (free > now) setTimeout(() => this.#carry(arrive), free - now);
        else this.#carry(arrive);
      },
      close: () => this.cut(),
      terminate: () => this.cut(),
      pause() {},
      resume() {},
    });
    // How long the work takes here must not change what happens.
    game.turns.length = Number.POSITIVE_INFINITY;
    new Connection(game, socket as unknown as WebSocket);
    this.client.send = (data) => this.#carry(() => this.#server.emit("message", Buffer.from(data)));
    this.client.close = () => this.cut();
    this.#onTheWay.push(() => {
      this.client.readyState = 1;
      this.client.onopen?.(null as never);
    });
  }

  #carry(arrive: () => void): void {
    this.#onTheWay.push(() => {
      arrive();
      this.passed();
    });
  }

  /** What is on its way is lost. */
  cut(): void {
    if (this.client.readyState === 3) return;
    this.client.readyState = 3;
    this.#onTheWay = [];
    this.#server.emit("close");
    this.client.onclose?.(null as never);
  }

  deliver(): void {
    for (const arrive of this.#onTheWay.splice(0)) if (this.client.readyState !== 3) arrive();
  }
}

interface OpenView {
  view: View;
  closed: (() => void) | null | undefined;
}

const isResult = (view: View) => view === View.ResultSuccess || view === View.ResultFail;

/** The page without its pictures, and a player who swaps, picks the first card and pays for a revive. */
export class Page {
  wire: Wire | null = null;
  /** Frames that have arrived on either side. */
  frames = 0;
  /** Runs as soon as so many have. */
  breakAt = Number.POSITIVE_INFINITY;
  onBreak: () => void = () => {};
  /** Milliseconds by which answers come later, by message. */
  readonly delays = new Map<MsgId, number>();
  /** Milliseconds at home. */
  idle = 0;
  /** Windows of the battles. */
  readonly views: View[] = [];
  /** Answers to the results shown. */
  readonly results: unknown[] = [];
  /** Names of all other windows. */
  readonly windows: string[] = [];
  /** Nothing arrives any more, on either side. */
  isOffline = false;
  /** The player does not go on with a saved battle. */
  declines = false;
  /** The player leaves the wall as it has fallen. */
  givesUp = false;
  /** Battles that the page offered to go on with. */
  resumed = 0;
  #state = StateType.Login;
  #views: OpenView[] = [];
  /** Milliseconds since a revive was asked for; 0: none was. */
  #asked = 0;

  constructor(
    public game: Game,
    readonly account: string,
  ) {}

  /** Once in a process: the page's models are singletons. */
  static start(): void {
    for (const [address, file] of content.files) loader.cacheRes(address, file);
    CfgMgr.Ins.SetTables(content.tables);
    CfgMgr.Ins.AddConfig("CLanguage", texts);
    PlatformManager.init(PlatformType.Test);
    Object.assign(LoginModel.Ins.userData.serverData, { serverId: 1 });
    bindRooms();
    bindFeatures();
    GameModelEntry.Init([LoginModel.Ins, ...gameModels()]);
    listenForBattles();
  }

  open(): void {
    const { game } = this;
    CfgMgr.Ins.SetTables(game.tables);
    loader.cacheRes("resources/config/modnar.json", game.numbers);
    setSocketFactory(() => {
      this.wire = new Wire(
        this.game,
        () => {
          this.frames++;
          if (this.frames === this.breakAt) this.onBreak();
        },
        this.delays,
      );
      return this.wire.client;
    });
    ports.states = {
      isInitState: true,
      GetCurState: () => this.#state,
      IsChangerOver: () => true,
      changeState: (state) => {
        this.#state = state;
      },
      loadToState: (state, _files, loaded) => this.#enter(state, loaded),
    };
    const OpenWin = (name: string, data: unknown) => this.#answer(name, data as CheckBoxData);
    vi.spyOn(UIMgr.Instance, "OpenWin").mockImplementation(OpenWin);
    GameUI.Ins = {} as GameUI;
    // Whoever plays here has done all guides.
    vi.spyOn(GuideModel.Instance, "GetGuideOver").mockReturnValue(true);
    vi.spyOn(GameUI, "Open").mockImplementation((view, closed) => {
      this.views.push(view);
      this.#views.push({ view, closed });
      const { days, speed } = GameCtrl.battle;
      if (days.Fighting) speed.pause();
    });
    EventSystem.AddEvent(GameEvent.Settle, this, (reply) => this.results.push(reply));
    EventSystem.AddEvent(GameEvent.ContinuePlayLast, this, () => this.#asked && this.#revive(1));
    Object.assign(LoginModel.Ins.userData, { userAccount: this.account, userPwd: game.settings.password });
    MainSocket.Ins.connectGateway("ws://game", 1, () => LoginModel.Ins.ConnSeccess());
  }

  /** As when the player closes the page, or the phone does. */
  close(): void {
    this.#views = [];
    this.#asked = 0;
    if (GameCtrl.isLive) GameCtrl.OnDestroy();
    EventSystem.RemoveCallerEvent(this);
    MainSocket.Ins.close();
    this.wire?.cut();
    this.#state = StateType.Login;
  }

  #enter(state: StateType, loaded: ((success: boolean) => void) | null): void {
    this.#state = state;
    const load = (_map: number, opened: () => void) => GameCtrl.battle.later(this, opened);
    const node = { scene: { timer: engineTimer }, mapLayer: { load } };
    if (state === StateType.Battle) GameCtrl.OnCreate(node as never);
    else if (GameCtrl.isLive) GameCtrl.OnDestroy();
    loaded?.(true);
  }

  /** Goes on with a saved battle, if the player likes. */
  #answer(name: string, data: CheckBoxData): void {
    this.windows.push(name);
    if (name !== "CheckBoxView") return;
    this.resumed++;
    if (this.declines) data.cancelFun?.();
    else data.okFun?.();
  }

  /** Sets out to the first chapter. */
  begin(): void {
    this.idle = 0;
    MainSocket.Ins.sendMsg(MsgId.fubenBattle, { id: 1, isNew: 0 });
  }

  get isFree(): boolean {
    return this.#state === StateType.Game && PlayerModel.Ins.playerIsInit;
  }

  /** The line stands, and the server has the whole log. */
  get isOnline(): boolean {
    return GameCtrl.battle.offers.ProtoEnable;
  }

  /** One frame of page and server. */
  async step(): Promise<void> {
    this.idle = this.isFree ? this.idle + Frame : 0;
    vi.advanceTimersByTime(Frame);
    FrameLoop.step(Frame);
    if (GameCtrl.isLive) {
      this.#play();
      GameCtrl.battle.step(Frame);
    }
    if (!this.isOffline) this.wire?.deliver();
    this.game.tick();
    // Scripts that load later.
    await new Promise(setImmediate);
    await this.game.saves.done();
  }

  get #situation(): string {
    const views = this.#views.map(({ view }) => View[view]);
    return JSON.stringify([this.#state, views, GameCtrl.isLive && GameCtrl.Data, this.breakAt]);
  }

  async until(done: () => boolean, seconds = 300): Promise<void> {
    for (let time = 0; !done(); time += Frame / 1000) {
      if (time > seconds) throw new Error(`Nothing goes on after frame ${this.frames}: ${this.#situation}`);
      await this.step();
    }
  }

  // The player

  #play(): void {
    const { battle } = GameCtrl;
    // A result stands before all else, and what opened last above the others.
    const open = this.#views.find(({ view }) => isResult(view)) ?? this.#views.at(-1);
    if (open) this.#look(open);
    else if (battle.data.state === FightState.Free && battle.board.mouseEnabled) this.#swap();
  }

  #look({ view, closed }: OpenView): void {
    const { battle } = GameCtrl;
    const { ProtoDataS } = battle.offers;
    if (view === View.ReviveUI && !this.givesUp) {
      // Without an answer the buttons come back.
      if (this.#asked === 0 || this.#asked > 10_000) this.#revive(0);
      else this.#asked += Frame;
      return;
    }
    const isOffer = view === View.SkillOptionPanel || view === View.PassRouletteUI;
    if (isOffer && !ProtoDataS) return;
    if (view === View.SkillOptionPanel && ProtoDataS?.skill[0]) pick(battle, ProtoDataS.skill[0]);
    if (view === View.PassRouletteUI) grant(battle, ProtoDataS!.selectSkill);
    if (view === View.PassAwardUI) grant(battle, dayAward(battle, false) ?? []);
    if (view === View.ReviveUI) battle.days.LackHP(false);
    this.#views.pop();
    if (!isResult(view)) {
      closed?.();
      if (this.#views.length === 0) battle.speed.resume();
      return;
    }
    this.#views = [];
    battle.log.Upload();
    const leave = {};
    EventSystem.AddEvent(GameEvent.Settle, leave, () => {
      EventSystem.RemoveCallerEvent(leave);
      GameCtrl.Exit();
    });
    BattleLine.SendSettle();
  }

  #revive(flag: number): void {
    const socket = MainSocket.Ins;
    this.#asked = Frame;
    socket.unlisten(MsgId.fubenRelive);
    socket.listen(
      MsgId.fubenRelive,
      ({ type }) => {
        this.#asked = 0;
        const at = this.#views.findIndex(({ view }) => view === View.ReviveUI);
        // Asked for twice, it comes twice.
        if (at < 0) return;
        this.#views.splice(at, 1);
        GameCtrl.battle.days.Revive(type === 1 ? 1 : 0.5);
      },
      this,
    );
    socket.sendMsg(MsgId.fubenRelive, { id: 1, flag });
  }

  #swap(): void {
    const { board, grid } = GameCtrl.battle;
    const run = new MixParam();
    const isRun = (from: number, to: number) => {
      const [a, b] = [board.List[from], board.List[to]];
      [a.data, b.data] = [b.data, a.data];
      const found = [a, b].some((hero) => checkMix(board, hero, new Set(), run).found);
      [a.data, b.data] = [b.data, a.data];
      return found;
    };
    const moves = board.List.flatMap(({ uid }) => [
      [uid, uid + 1] as const,
      [uid, uid + grid.column] as const,
    ]).filter(([from, to]) => board.canSwap(from, to));
    const [from, to] = moves.find(([from, to]) => isRun(from, to)) ?? moves[0];
    board.swap(from, to);
  }
}
