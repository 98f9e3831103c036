// Shows every widget of the kit in its states, for developers and for the browser tests.
import {
  Callback,
  Events,
  fontMap,
  helpingFonts,
  loader,
  offerInspect,
  SkeletonNode,
  stage,
  startEngine,
  UiButton,
  UiComponent,
  UiInput,
  UiList,
  UiObject,
  UiPackage,
  UiProgressBar,
} from "../../src/engine";
import { showMasks } from "./masks";
import { showRows } from "./rows";
import { prepare, showIcons, showParts } from "./widgets";

const fonts = {
  TITLE: "resources/fonts/WebFont/TITLE.ttf",
  HYlinLiangHei: "resources/fonts/WebFont/HYlinLiangHei.ttf",
};
const furtherCharacters = ["resources/fonts/WebFont/GAME.ttf", "resources/fonts/WebFont/COMMON.ttf"];

/** What each room needs to live; the names are those of its layout. */
const rooms: Record<string, [title: string, enliven: (room: UiComponent) => void]> = {
  Texts: [
    "文字",
    (room) => {
      const account = room.child("account", UiInput);
      account.on(Events.Changed, null, () => say(room, "typed", account.text));
    },
  ],
  Buttons: [
    "按钮",
    (room) => {
      for (const holder of room.children)
        for (const button of holder instanceof UiComponent ? holder.children : [])
          if (button instanceof UiButton) button.onClick(null, () => say(room, "tapped", button.name), 0);
    },
  ],
  Pictures: ["图片", () => {}],
  Items: ["道具", showIcons],
  Parts: ["控件", showParts],
  Rows: ["条目", showRows],
  Lists: [
    "列表",
    (room) => {
      for (const [name, count] of [
        ["rows", 10_000],
        ["cells", 500],
        ["across", 40],
      ] as const) {
        const list = room.child(name, UiList);
        list.itemRenderer = (index, row) => {
          row.name = `${name}${index + 1}`;
          say(row as UiComponent, "title", `${index + 1}`);
        };
        list.setVirtual();
        list.numItems = count;
        list.on(Events.ClickItem, null, () => say(room, "chosen", `${name} ${list.selectedIndex + 1}`));
      }
    },
  ],
  Motion: [
    "动画",
    (room) => {
      const bar = room.child("bar", UiProgressBar);
      room.child("fill", UiButton).onClick(null, () => bar.tweenValue(bar.value < 1 ? 1 : 0, 0.5), 0);
      const jumper = room.child("jumper", UiComponent);
      room.child("play", UiButton).onClick(null, () => jumper.getTransition("jump")?.play(), 0);
      const skeleton = new SkeletonNode();
      skeleton.source = "resources/animation/home/day.skel";
      skeleton.scale(0.4, 0.4);
      room.child("effects", UiObject).node.addChild(skeleton);
    },
  ],
  Masks: ["遮罩", (room) => showMasks(room.node)],
};

function say(holder: UiComponent, name: string, text: string): void {
  holder.child(name, UiObject).text = text;
}

let room: UiObject | null = null;

function show(name: string, root: UiComponent): void {
  room?.dispose();
  const made = UiPackage.create("Gallery", name) as UiComponent;
  room = root.addChild(made);
  made.name = name;
  made.setXY(0, 90);
  for (const tab of root.children) if (tab instanceof UiButton) tab.selected = tab.name === `Tab${name}`;
  rooms[name]?.[1](made);
}

function open(): void {
  const root = new UiComponent();
  root.name = "Gallery";
  root.makeFullScreen();
  stage.addChild(root.node);
  for (const [index, [name, [title]]] of Object.entries(rooms).entries()) {
    const tab = root.addChild(UiPackage.create("Gallery", "Tab") as UiButton);
    tab.name = `Tab${name}`;
    tab.title = title;
    tab.setXY(6 + index * 82, 12);
    tab.onClick(null, () => show(name, root), 0);
  }
  show("Texts", root);
}

offerInspect();
await startEngine(document.getElementById("game")!);
Object.assign(fontMap, fonts);
helpingFonts.push(...furtherCharacters);
loader.load(
  [...Object.values(fonts), ...furtherCharacters].map((url) => ({ url })),
  Callback.make(null, () => prepare(open)),
);
