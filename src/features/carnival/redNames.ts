/** Red dots of the carnival; days and pages count from 0. */
export const carnivalDot = "SevenDayCarnivalView";
export const dayDot = (day: number) => `${carnivalDot}DayTab${day}`;
export const pageDot = (day: number, page: number) => `${carnivalDot}ChildTab${day}${page}`;
export const pointDot = `${carnivalDot}point`;
