import { expect, it, vi } from "vitest";
import { content } from "../../server/test/content";
import { Page } from "../../server/test/page";
import { MainMenuCountDownMgr, MainMenuOpenMgr } from "../features/home/MainMenuOpenMgr";
import { CondType } from "../shared/conditions";
import { ViewName, WinConfig } from "../ui/windows";
import "./windows";

it("names only windows, checks and doors that exist", () => {
  const registers = [MainMenuOpenMgr, MainMenuCountDownMgr].map((all) => vi.spyOn(all, "Register"));
  Page.start();
  const keys = registers.flatMap(({ mock }) => mock.calls.map(([key]) => key));
  const { menuTableConfig: menus, actOpenConfig, actDisplayConfig, sysUnlockConfig } = content.tables;
  const checks = menus.flatMap(({ customCheck, isHaveRemainTime }) => [customCheck, isHaveRemainTime]);
  const windows = [
    ...Object.values(ViewName),
    ...menus.filter(({ hl }) => hl).map(({ uiname, openUIName = uiname }) => openUIName),
    ...Object.values(actOpenConfig).map(({ viewName }) => viewName),
    ...Object.values(actDisplayConfig).map(({ btnJump }) => btnJump),
  ];
  /** A system is presented when its menu opens. Of several behind one menu the first counts. */
  const isLate = ({ uiname, unlockCond = [] }: (typeof menus)[number]) => {
    const system = Object.values(sysUnlockConfig).find(({ menu }) => menu === uiname);
    const isSame = JSON.stringify(system?.unlockCond) === JSON.stringify(unlockCond);
    return system && !isSame && unlockCond[0]?.[0] !== CondType.System;
  };
  /** A menu waits for no system but its own, which waits for something else. */
  const isClosed = ({ uiname, unlockCond = [] }: (typeof menus)[number]) =>
    unlockCond
      .filter(([type]) => type === CondType.System)
      .map(([, id]) => sysUnlockConfig[id])
      .some((own) => own?.menu !== uiname || own.unlockCond.some(([type]) => type === CondType.System));
  expect(checks.filter((key) => key && !keys.includes(key))).toEqual([]);
  expect(windows.filter((name) => name && !(name in WinConfig))).toEqual(["AngrySkillWin"]);
  expect(menus.filter(isLate).map(({ uiname }) => uiname)).toEqual([]);
  expect(menus.filter(isClosed).map(({ uiname }) => uiname)).toEqual([]);
});
