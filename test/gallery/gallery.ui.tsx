import { inPackage } from "#layout";
import type {
  ContainerProps,
  FillMethod,
  InputProps,
  LoaderProps,
  TextProps,
} from "../../src/shared/layout/format";
import type { Child } from "../../src/shared/layout/jsx-runtime";
import {
  Bar,
  Body,
  Bright,
  Button,
  type ButtonKind,
  Card,
  Frame,
  Heading,
  MoneyChip,
  Note,
  PriceButton,
  TabList,
  Toggle,
  TwoLineButton,
  Well,
} from "../../src/ui/layout";
import { sampleTile } from "../../tools/build/tile";

type Children = { children?: Child };

/** What one tab shows. */
const Room = ({ children }: Children) => (
  <component width={750} height={1240}>
    <graph width={750} height={1240} fillColor="#fff2d6" touchable={false} />
    {children}
  </component>
);

/** A thing with its name below it. */
const Shown = ({ label, children, ...props }: ContainerProps & Children & { label: string }) => (
  <component {...props} touchThrough>
    {children}
    <Note text={label} y={props.height} width={props.width} height={30} align="center" />
  </component>
);

/** Place of the n-th thing in rows of `columns`. */
const cell = (index: number, columns: number, height: number, top: number) => ({
  x: 25 + (index % columns) * (700 / columns),
  y: top + Math.floor(index / columns) * height,
});

const Line = ({ y, ...props }: TextProps) => (
  <Well x={25} y={y} width={700} height={70}>
    <text
      x={20}
      width={660}
      height={70}
      size={28}
      color="#5c3148"
      vAlign="middle"
      autoSize="none"
      {...props}
    />
  </Well>
);

const Field = ({ x, y, width = 0, ...props }: InputProps) => (
  <>
    <Well x={x} y={y} width={width} height={80} />
    <input x={x! + 20} y={y} width={width - 40} height={80} size={30} color="#5c3148" {...props} />
  </>
);

const kinds: ButtonKind[] = [
  "main",
  "yes",
  "go",
  "no",
  "stop",
  "buy",
  "buyBlue",
  "rowYes",
  "rowGo",
  "rowNo",
  "smallYes",
  "smallNo",
  "smallExtra",
];
const fills: FillMethod[] = ["horizontal", "vertical", "radial90", "radial180", "radial360"];
const fits = ["none", "scale", "free", "matchWidth", "matchHeight"] as const satisfies LoaderProps["fit"][];

export default inPackage("Gallery", {
  Tab: (
    <button mode="radio" width={80} height={78} downEffect={0}>
      <image src="tab_dim" width={80} height={78} states={["up", "down", "over"]} />
      <image src="tab_bright" width={80} height={78} states={["selected", "selectedOver"]} />
      <Bright name="title" size={28} width={80} height={74} align="center" />
    </button>
  ),

  Texts: (
    <Room>
      <Line y={20} name="title" font="TITLE" text="TITLE 三颗小豆 0123456789" />
      <Line y={100} name="plain" font="HYlinLiangHei" text="HYlinLiangHei 一位英雄 0123456789" />
      <Line y={180} text="[color=#009311]达成[/color] 与 [color=#f92c49]未达成[/color]" rich align="center" />
      <Line
        y={260}
        text="放不下的文字会被截断，放不下的文字会被截断，放不下的文字会被截断"
        ellipsis
        singleLine
      />
      <Line y={340} text="放不下的文字会缩小，放不下的文字会缩小，放不下的文字会缩小" autoSize="shrink" />
      <Line y={420} text="字 距 与 描 边" letterSpacing={12} stroke={6} color="#ffffff" align="right" />
      <Well x={25} y={500} width={700} height={170}>
        <Body
          name="wrapped"
          x={20}
          y={15}
          width={660}
          text={
            "较长的文字按宽度换行，行距可以调整。行首不会出现标点，数字 1234567890 也不会被拆开。\n换行符另起一行。"
          }
        />
      </Well>
      <Heading x={30} y={700} text="输入" />
      <Field name="account" x={25} y={750} width={700} prompt="请输入名字" maxLength={12} />
      <Field name="secret" x={25} y={850} width={340} prompt="密码" password />
      <Field name="digits" x={385} y={850} width={340} prompt="只有数字" restrict="0-9" />
      <Note name="typed" x={30} y={950} text="" />
    </Room>
  ),

  Buttons: (
    <Room>
      {kinds.map((kind, index) => (
        <Shown label={kind} width={300} height={110} {...cell(index, 2, 145, 20)}>
          <Button name={kind} kind={kind} label="确定" />
        </Shown>
      ))}
      <Shown label="greyed" width={300} height={110} {...cell(13, 2, 145, 20)}>
        <Button name="greyed" kind="yes" label="确定" greyed touchable={false} />
      </Shown>
      {(["check", "radio"] as const).map((mode, index) => (
        <Shown label={mode} x={60 + index * 130} y={1050} width={90} height={60}>
          <button name={mode} mode={mode} width={52} height={52} x={19}>
            <image src="check_off" states={["up", "down", "over", "disabled"]} />
            <image src="check_on" states={["selected", "selectedOver", "selectedDisabled"]} />
          </button>
        </Shown>
      ))}
      {([0, 1, 2] as const).map((effect) => (
        <Shown label={`downEffect ${effect}`} x={320 + effect * 135} y={1050} width={130} height={80}>
          <button
            name={`effect${effect}`}
            x={30}
            width={68}
            height={72}
            pivotX={0.5}
            pivotY={0.5}
            downEffect={effect}
          >
            <image src="btn_close" />
          </button>
        </Shown>
      ))}
      <Note name="tapped" x={30} y={1180} text="" />
    </Room>
  ),

  Pictures: (
    <Room>
      {[60, 130, 240].map((width, index) => (
        <image
          src="frame_window"
          x={[25, 105, 255][index]}
          y={20}
          width={Math.max(width, 70)}
          height={width / 2 + 60}
        />
      ))}
      <image src="common_btn_huang_max" x={520} y={20} width={200} height={70} flip="horizontal" />
      <image src="common_btn_huang_max" x={520} y={100} width={200} height={70} color="#80c0ff" />
      {fills.map((method, index) => (
        <Shown label={method} width={130} height={130} {...cell(index, 5, 170, 230)}>
          <image src="common_daoju_jinbi" fill={{ method, amount: 0.7, clockwise: true }} />
        </Shown>
      ))}
      {fits.map((fit, index) => (
        <Shown label={fit} width={130} height={130} {...cell(index, 5, 170, 400)}>
          <graph width={130} height={110} fillColor="#40ffffff" lineColor="#45233f" lineSize={2} />
          <loader
            name={fit}
            url="resources/UI/Image/Hero/hero_maxmodel_1_3.png"
            width={130}
            height={110}
            fit={fit}
            align="center"
            vAlign="middle"
          />
        </Shown>
      ))}
      <Shown label="greyed" width={130} height={130} {...cell(0, 5, 170, 570)}>
        <loader
          url="resources/UI/Image/Hero/hero_maxmodel_1_1.png"
          width={130}
          height={130}
          fit="scale"
          greyed
        />
      </Shown>
      <Shown label="alpha" width={130} height={130} {...cell(1, 5, 170, 570)}>
        <loader
          url="resources/UI/Image/Hero/hero_maxmodel_1_1.png"
          width={130}
          height={130}
          fit="scale"
          alpha={0.4}
        />
      </Shown>
      <Shown label="mask" width={130} height={130} {...cell(2, 5, 170, 570)}>
        <component width={130} height={130} mask="hole">
          <graph name="hole" width={130} height={130} shape="ellipse" fillColor="#ffffff" />
          <loader url="resources/UI/Image/Hero/hero_maxmodel_2_1.png" width={130} height={130} fit="free" />
        </component>
      </Shown>
      <Shown label="clip" width={130} height={130} {...cell(3, 5, 170, 570)}>
        <component width={100} height={100} clip>
          <loader url="resources/UI/Image/Hero/hero_maxmodel_3_1.png" width={130} height={130} fit="free" />
        </component>
      </Shown>
      <Shown label="movie" width={130} height={130} {...cell(4, 5, 170, 570)}>
        <movie
          name="movie"
          frames={["common_daoju_jinbi", "common_daoju_baoshi", "common_daoju_tili"]}
          interval={300}
          playing
        />
      </Shown>
      <loader url={`ui://Comm/${sampleTile}`} x={25} y={760} width={120} height={120} />
      <graph
        x={165}
        y={760}
        width={120}
        height={120}
        fillColor="#f5523d"
        corner={30}
        lineColor="#45233f"
        lineSize={4}
      />
      <graph x={305} y={760} width={120} height={120} fillColor="#6cc43f" shape="ellipse" />
      <Frame x={25} y={960} width={420} height={250} title="标题">
        <Card x={30} y={70} width={360} height={70} />
        <Card x={30} y={150} width={360} height={70} look="chosen" />
      </Frame>
    </Room>
  ),

  Row: (
    <button width={400} height={90} downEffect={0}>
      <image src="card" width={400} height={84} />
      <Heading name="title" x={20} width={360} height={84} />
    </button>
  ),
  Cell: (
    <component width={90} height={90}>
      <image src="well" width={90} height={90} />
      <Heading name="title" width={90} height={90} align="center" />
    </component>
  ),

  Lists: (
    <Room>
      <Well x={25} y={20} width={430} height={800} />
      <list
        name="rows"
        item="Row"
        selection="single"
        x={40}
        y={35}
        width={400}
        height={770}
        lineGap={6}
        scroll="vertical"
      />
      <Well x={475} y={20} width={250} height={800} />
      <list
        name="cells"
        selection="single"
        item="Cell"
        flow="flowRow"
        perLine={2}
        x={505}
        y={35}
        width={190}
        height={770}
        lineGap={10}
        columnGap={10}
        scroll="vertical"
      />
      <Well x={25} y={850} width={700} height={120} />
      <list
        name="across"
        selection="single"
        item="Cell"
        flow="row"
        x={40}
        y={865}
        width={670}
        height={90}
        columnGap={10}
        scroll="horizontal"
      />
      <Note name="chosen" x={30} y={1000} text="" />
    </Room>
  ),

  Motion: (
    <Room>
      <Bar name="bar" x={25} y={30} width={500} caption="percent" value={0.3} />
      <Bar name="thin" x={25} y={90} width={500} thin color="honey" value={0.6} />
      <Button name="fill" kind="smallYes" label="填满" x={560} y={30} />
      <component
        name="jumper"
        x={25}
        y={160}
        width={700}
        height={200}
        transitions={[
          {
            name: "jump",
            steps: [
              { target: "ball", prop: "x", to: 560, duration: 0.6, ease: "quadInOut" },
              { target: "ball", prop: "rotation", to: 360, duration: 0.6 },
              { target: "ball", prop: "x", from: 560, to: 0, start: 0.6, duration: 0.6, ease: "backOut" },
            ],
          },
        ]}
      >
        <image name="ball" src="common_daoju_baoshi" pivotX={0.5} pivotY={0.5} y={40} />
      </component>
      <Button name="play" kind="smallYes" label="播放" x={560} y={380} />
      <component name="effects" x={375} y={760} width={0} height={0} />
    </Room>
  ),

  Items: <Room />,

  Label: (
    <component width={140} height={34}>
      <Note name="title" width={140} height={34} align="center" />
    </component>
  ),

  Parts: (
    <Room>
      <Shown label="价格" width={220} height={90} {...cell(0, 3, 150, 20)}>
        <Button name="gold" kind="buy" />
      </Shown>
      <Shown label="大数目" width={220} height={90} {...cell(1, 3, 150, 20)}>
        <Button name="gems" kind="buyBlue" />
      </Shown>
      <Shown label="看广告" width={220} height={90} {...cell(2, 3, 150, 20)}>
        <Button name="ad" kind="smallYes" />
      </Shown>
      <Shown label="图标与长文字" width={240} height={90} {...cell(3, 3, 150, 20)}>
        <Button name="long" kind="go" />
      </Shown>
      <Shown label="长文字" width={220} height={90} x={290} y={170}>
        <Button name="row" kind="rowYes" />
      </Shown>
      <Shown label="新旧价格" width={220} height={90} {...cell(6, 3, 150, 20)}>
        <PriceButton name="price" kind="buy" />
      </Shown>
      <Shown label="长价格" width={220} height={90} {...cell(7, 3, 150, 20)}>
        <PriceButton name="dear" kind="rowGo" />
      </Shown>
      <Shown label="两行" width={220} height={90} {...cell(9, 3, 150, 20)}>
        <TwoLineButton name="lines" kind="buy" />
      </Shown>
      <Shown label="两行，很贵" width={220} height={90} {...cell(10, 3, 150, 20)}>
        <TwoLineButton name="linesLong" kind="buyBlue" />
      </Shown>
      <Shown label="两行，无图标" width={220} height={90} {...cell(11, 3, 150, 20)}>
        <TwoLineButton name="linesPlain" kind="rowNo" />
      </Shown>
      <TabList name="tabs" x={25} y={650} width={700} />
      <TabList name="days" item="Comm/LockTab" x={25} y={760} width={700} />
      <MoneyChip name="coins" x={25} y={880} />
      <MoneyChip name="stamina" x={225} y={880} />
      <Toggle name="off" x={430} y={885} />
      <Toggle name="on" x={550} y={885} selected />
      <Toggle name="unticked" look="check" x={430} y={960} />
      <Toggle name="ticked" look="check" x={550} y={960} selected />
    </Room>
  ),

  Masks: <Room />,
});
