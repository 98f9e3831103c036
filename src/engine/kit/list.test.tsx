/*
 * Drives lists through a headless stage, with simulated fingers, wheel turns and frames in place
 * of a browser. Before a test runs, a package of small components is opened and a fresh root is
 * put on the stage; a test then creates its list under that root, sets the row count and reads
 * back places, rows and events. Time passes just when a test advances the frame loop, so glides
 * and postponed refreshes need a step or a rest before their result is checked. The first group
 * covers virtual lists, which reuse a few children, the second plain lists with one child a row.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import type { Point } from "../display/node";
import { stage, startHeadless, tap, touch } from "../display/stage";
import type { UiButton } from "./button";
import { UiComponent } from "./component";
import { openPackage } from "./fixture";
import { UiList } from "./list";
import { UiObject } from "./object";
import { UiPackage } from "./package";

let root: UiComponent;

beforeEach(async () => {
  startHeadless();
  root = new UiComponent();
  root.setSize(750, 1334);
  stage.addChild(root.node);
  // The sizes make positions easy to read: a line of Column takes 90 plus a gap of 10, so row n
  // starts at n * 100 and a view of 500 spans five lines.
  await openPackage("List", {
    Column: <list width={200} height={500} item="Row" lineGap={10} selection="single" />,
    Grid: (
      <list
        width={200}
        height={500}
        item="Cell"
        flow="flowRow"
        columnGap={5}
        lineGap={5}
        margin={[10, 0, 20, 0]}
      />
    ),
    Strip: <list width={500} height={50} item="Cell" flow="row" align="center" />,
    Row: <button width={200} height={90} mode="radio" />,
    Cell: <component width={60} height={40} />,
    Outer: <list width={200} height={500} item="Section" />,
    Section: (
      <component width={200} height={300}>
        <list name="inner" width={200} height={300} item="Cell" />
      </component>
    ),
  });
});

afterEach(() => {
  root.dispose();
  vi.restoreAllMocks();
});

const open = (name: string) => root.addChild(UiPackage.create("List", name) as UiList);
/**
 * Long enough for the glides in these tests to run out, so that a position read afterwards is
 * final.
 */
const rest = () => FrameLoop.advance(3000);

/** Moves a finger from one point to another in steps of a frame, and leaves it down. */
function drag(from: Point, to: Point, steps = 10): void {
  touch("down", from);
  for (let i = 1; i <= steps; i++) {
    // A frame passes before each move, so the finger has a speed when it lifts: 200 in ten steps
    // is 20 a frame.
    FrameLoop.step(16);
    touch("move", { x: from.x + ((to.x - from.x) * i) / steps, y: from.y + ((to.y - from.y) * i) / steps });
  }
}

describe("a virtual list", () => {
  // Works just for lists whose renderer writes the row into the name.
  const rowsOf = (list: UiList) => list.children.map((child) => Number(child.name));

  function openRows(count: number): { list: UiList; rendered: number[] } {
    const list = open("Column");
    const rendered: number[] = [];
    // Has to come before the count, or the first rendering would make a child for every row.
    list.setVirtual();
    list.itemRenderer = (index, item) => {
      rendered.push(index);
      item.name = `${index}`;
    };
    list.numItems = count;
    return { list, rendered };
  }

  it("makes children for the view alone and takes them along", () => {
    const before = UiObject.count;
    const { list, rendered } = openRows(10_000);
    const made = UiObject.count;
    // The 1 taken off is the list itself. With row n in front, children reach to the start of row
    // n + 1 plus 500, which makes six rows, n to n + 5.
    expect(made - before - 1).toBeLessThanOrEqual(5 + 2);
    drag({ x: 100, y: 450 }, { x: 100, y: 50 });
    touch("up", { x: 100, y: 50 });
    rest();
    // These jumps go far beyond one view, so no child can keep its row and each has to be given
    // another.
    list.scrollToView(9999);
    list.scrollToView(5000);
    list.scrollToView(4000, true);
    rest();
    expect(rowsOf(list)).toContain(4000);
    expect(UiObject.count).toBe(made);
    rendered.length = 0;
    // One line further, five of the six rows stay and must not be rendered again; the child that
    // left at the top becomes the last row.
    list.scrollY += 100;
    expect(rendered).toEqual([rowsOf(list).at(-1)]);
    expect(list.children.map(({ y }) => y / 100)).toEqual(rowsOf(list));
  });

  it("shows new data at the same place, and the end when there is less", () => {
    const { list, rendered } = openRows(100);
    list.scrollToView(50, false, true);
    rendered.length = 0;
    list.numItems = 100;
    expect(rendered).toEqual(rowsOf(list));
    expect(rendered[0]).toBe(50);
    list.numItems = 10;
    // Ten rows are 10 * 100 less the last gap, 990 long, so the furthest position is 990 - 500 =
    // 490.
    expect([rowsOf(list).at(-1), list.scrollY]).toEqual([9, 490]);
    list.numItems = 0;
    expect([list.numChildren, list.scrollY]).toEqual([0, 0]);
  });

  it("holds rows of any height, without a jump when they come in from above", () => {
    const list = open("Column");
    list.setVirtual();
    list.itemRenderer = (index, item) => {
      item.name = `${index}`;
      item.height = index % 2 ? 40 : 290;
    };
    list.numItems = 100;
    list.scrollToView(60, false, true);
    const place = () => list.getChild("60")!.localToGlobal().y;
    expect(place()).toBeCloseTo(0);
    // Rows 59, 58 and 57 come in on the way, 50 + 300 + 50 = 400 with their gaps. Each was counted
    // as 90 high until shown, so the scroll position has to shift by the difference, -50 for row
    // 59, to keep row 60 under the finger's pace.
    for (let y = 10; y <= 400; y += 10) {
      list.scrollY -= 10;
      expect(place()).toBeCloseTo(y);
    }
    list.scrollTop();
    expect(list.children.slice(0, 3).map(({ y }) => y)).toEqual([0, 300, 350]);
  });

  it("fills the view, however small the rows turn out that come in", () => {
    const list = open("Column");
    list.setVirtual();
    list.itemRenderer = (index, item) => {
      item.height = index < 50 ? 10 : 90;
    };
    list.numItems = 100;
    // Going back 1300 from row 60 lands on row 47, as unseen rows count 100 each. By that measure
    // rows 47 to 52 would do, but 47 to 49 turn out to take 20 each, so the list has to go on to
    // row 54.
    for (const scroll of [() => list.scrollToView(60, false, true), () => (list.scrollY -= 1300)]) {
      scroll();
      FrameLoop.step(16);
      const [first, last] = [list.children[0], list.children.at(-1)!];
      expect(first.y).toBeLessThanOrEqual(list.scrollY);
      expect(last.y + last.height).toBeGreaterThanOrEqual(list.scrollY + list.height);
    }
  });

  it("tells the row of a tapped child and keeps the selection by row", () => {
    const { list } = openRows(100);
    const tapped: number[] = [];
    list.on(Events.ClickItem, null, ({ name }: UiObject) => tapped.push(Number(name)));
    list.scrollToView(30, false, true);
    // With row 30 at the top, 150 falls into row 31, which spans 100 to 190. It is wholly in view,
    // so the tap does not scroll.
    tap({ x: 100, y: 150 });
    expect([tapped, list.selectedIndex]).toEqual([[31], 31]);
    const selected = () =>
      list.children.filter((child) => (child as UiButton).selected).map(({ name }) => name);
    expect(selected()).toEqual(["31"]);
    list.scrollTop();
    // The button that showed row 31 now shows a row near the top and must have lost its mark.
    expect(selected()).toEqual([]);
    list.scrollToView(31);
    expect(selected()).toEqual(["31"]);
  });

  it("stops gliding at a touch, which taps nothing", () => {
    const { list } = openRows(100);
    const tapped = vi.fn();
    const ended = vi.fn();
    list.on(Events.ClickItem, null, tapped);
    list.on(Events.ScrollEnd, null, ended);
    drag({ x: 100, y: 450 }, { x: 100, y: 250 });
    touch("up", { x: 100, y: 250 });
    FrameLoop.advance(100);
    const position = list.scrollY;
    // The finger went 200, so anything beyond that comes from the glide, which must still be
    // running for the touch to stop it.
    expect(position).toBeGreaterThan(200);
    tap({ x: 100, y: 250 });
    rest();
    expect([list.scrollY, tapped.mock.calls.length, ended.mock.calls.length]).toEqual([position, 0, 1]);
  });

  it("can be scrolled again after the system has taken a finger away", () => {
    const { list } = openRows(100);
    drag({ x: 100, y: 450 }, { x: 100, y: 250 });
    touch("cancel", { x: 100, y: 250 });
    rest();
    const position = list.scrollY;
    drag({ x: 100, y: 450 }, { x: 100, y: 250 });
    expect(list.scrollY).toBeGreaterThan(position + 100);
    touch("up", { x: 100, y: 250 });
  });
});

describe("a plain list", () => {
  it("puts rows into lines by the room that there is", () => {
    const list = open("Grid");
    list.numItems = 7;
    // Three cells need 3 * 60 + 2 * 5 = 190 of the 200; a fourth would need 255. Lines start at
    // the top margin of 10 and follow each other by 40 + 5.
    expect(list.children.map(({ x, y }) => [x, y])).toEqual([
      [0, 10],
      [65, 10],
      [130, 10],
      [0, 55],
      [65, 55],
      [130, 55],
      [0, 100],
    ]);
    expect(list.contentHeight).toBe(160);
    list.resizeToFit(2);
    expect(list.height).toBe(115);
  });

  it("closes the gap of a row without size, not that of a hidden one", () => {
    const list = open("Column");
    list.numItems = 4;
    list.children[0].visible = false;
    list.children[1].setSize(0, 0);
    FrameLoop.step(16);
    // Row 1 adds neither size nor gap, so row 2 starts at 100 as well; hidden row 0 still takes
    // its 100.
    expect(list.children.map(({ y }) => y)).toEqual([0, 100, 100, 200]);
  });

  it("fills the places of a column with rows that have a size", () => {
    const list = open("Grid");
    Object.assign(list, { flow: "flowColumn", perLine: 2 });
    list.numItems = 5;
    for (const closed of [0, 2]) list.children[closed].setSize(0, 0);
    FrameLoop.step(16);
    // Rows 0 and 2 use up no place, so 1 and 3 share the first column and 4 opens the second at 60
    // + 5.
    expect([1, 3, 4].map((row) => list.children[row].x)).toEqual([0, 0, 65]);
  });

  it("centres what does not fill it", () => {
    const list = open("Strip");
    list.numItems = 3;
    // The spare room is 500 - 3 * 60 = 320, half of it in front. Global places are read because
    // the offset moves the content node, not the children.
    expect(list.children.map((child) => child.localToGlobal().x)).toEqual([160, 220, 280]);
  });

  it("scrolls with an inner list under finger or wheel that has nothing to scroll itself", () => {
    const outer = open("Outer");
    const tapped = vi.fn();
    outer.itemRenderer = (_index, item) => {
      const inner = (item as UiComponent).child("inner", UiList);
      inner.numItems = 5;
      inner.on(Events.ClickItem, null, tapped);
    };
    outer.numItems = 4;
    // Five cells are 200 long in an inner view of 300. This tap shows that cells do react, so the
    // unchanged count after the drag means something.
    tap({ x: 30, y: 20 });
    expect(tapped).toHaveBeenCalledOnce();
    drag({ x: 30, y: 250 }, { x: 30, y: 150 });
    touch("up", { x: 30, y: 150 });
    rest();
    expect(outer.scrollY).toBeGreaterThan(90);
    expect(tapped).toHaveBeenCalledOnce();

    const turnWheel = (by: number) => {
      stage.event(Events.Wheel, [0, by / 2]);
      stage.event(Events.Wheel, [0, by / 2]);
      rest();
    };
    const before = outer.scrollY;
    turnWheel(-60);
    expect(outer.scrollY).toBeCloseTo(before - 60);
    turnWheel(60);

    const inner = (outer.children[1] as UiComponent).child("inner", UiList);
    // Now 2000 long, the inner list has its own way to go, and the outer one must stay where it
    // was.
    inner.numItems = 50;
    drag({ x: 30, y: 300 }, { x: 30, y: 200 });
    touch("up", { x: 30, y: 200 });
    rest();
    const dragged = inner.scrollY;
    turnWheel(60);
    expect(dragged).toBeGreaterThan(90);
    expect([outer.scrollY, inner.scrollY - dragged]).toEqual([expect.closeTo(before), expect.closeTo(60)]);
  });
});
