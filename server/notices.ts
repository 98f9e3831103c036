/** What players read at the login and in their settings; only the first is shown. */
export const notices: readonly { title: string; content: string }[] = [
  {
    title: "菜园开门了",
    content: [
      "园丁们，早上好！",
      "三颗豆子排成一排，就是一个小兵。虫子们已经在墙外系好了餐巾，就等你了。",
      "",
      "[color=#A04A00]今天先做什么[/color]",
      "· 第一章只要三天，打完阿红就能升级。",
      "· 第二章送十封信，第十封里有位客人。",
      "· 打不过也不要紧，看看装备，再来一次。",
      "",
      "[color=#A04A00]小提醒[/color]",
      "· 每天零点，商店、任务和签到都会换新的。",
      "· 昵称可以改，头像可以换，都在左上角。",
      "",
      "祝你的围墙天天完好，豆子个个圆。",
    ].join("\n"),
  },
];
