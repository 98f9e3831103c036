import type { TransitionStep } from "../../../shared/layout/format";
import type { Child } from "../../../shared/layout/jsx-runtime";
import { Bright, Button, Holder, itemSize } from "../../../ui/layout";
import { battleView } from "../battleView";

const gap = 14;
const columns = 5;
const listWidth = columns * (itemSize + gap) - gap;

/** Comes from nothing and settles, `start` seconds after the screen has opened. */
const pop = (target: string, start: number): TransitionStep[] => [
  { target, prop: "scale", from: 0, to: 1, start, duration: 0.32, ease: "backOut" },
];

const rise = (target: string, start: number): TransitionStep[] => [
  { target, prop: "alpha", from: 0, to: 1, start, duration: 0.25 },
];

interface Look {
  /** Picture over the banner, and the banner's own. */
  banner: string;
  title: string;
  /** Height of the awards' upper edge. */
  awards: number;
  children?: Child;
}

/** What both results show: the banner, how far it went, who did the damage, and what it brought. */
export const resultScreen = (
  name: "ResultSuccess" | "ResultFail",
  { banner, title, awards, children }: Look,
) =>
  battleView(
    name,
    {},
    <graph left={0} right={0} top={0} bottom={0} fillColor="#d92a1530" />,
    <component
      name="page"
      width={750}
      height={1334}
      centerX={0}
      centerY={0}
      touchThrough
      transitions={[
        {
          name: "open",
          steps: [
            ...pop("head", 0.05),
            ...rise("story", 0.3),
            ...rise("damage", 0.4),
            ...pop("btnContinue", 0.75),
          ],
        },
      ]}
    >
      <component name="head" width={750} height={330} pivotX={0.5} pivotY={0.6} touchable={false}>
        <Holder name="burst" x={375} y={150} />
        <list
          name="listCheer"
          item="Battle/ResultCheer"
          x={25}
          y={26}
          width={700}
          height={190}
          flow="row"
          align="center"
        />
        <image src={banner} x={75} y={176} width={600} height={128} />
        <Bright text={title} size={64} x={175} y={182} width={400} height={92} align="center" />
      </component>
      <component name="story" x={47} y={312} width={656} height={52} touchable={false}>
        <Bright name="txtChapter" size={28} x={0} width={400} height={52} />
        <component name="days" x={490} width={166} height={52}>
          <Bright text="守住" size={26} width={70} height={52} align="right" />
          <Bright
            name="txtDay"
            size={46}
            color="#ffe45c"
            x={72}
            y={-4}
            width={50}
            height={56}
            align="center"
          />
          <Bright text="天" size={26} x={124} width={40} height={52} />
        </component>
        <component name="record" x={470} y={-66} width={186} height={60}>
          <image src="result_record" width={186} height={60} />
          <Bright text="新纪录" size={28} x={44} width={132} height={52} align="center" />
        </component>
      </component>
      <component name="damage" x={47} y={372} width={656} height={400}>
        <image src="card" left={0} right={0} top={56} bottom={0} />
        <list
          name="damageTabList"
          item="Battle/DamageTab"
          x={18}
          y={0}
          width={620}
          height={62}
          flow="row"
          columnGap={8}
          scroll="none"
          selection="single"
        />
        <image src="glass" x={20} y={66} width={616} height={42} />
        <Bright name="txtTotal" size={24} x={30} y={66} width={596} height={42} align="center" />
        <list
          name="listDamage"
          item="Battle/ResultHeroItem"
          x={20}
          y={111}
          width={616}
          height={278}
          lineGap={4}
        />
      </component>
      <list
        name="listAward"
        item="Comm/ItemIcon"
        x={(750 - listWidth) / 2}
        y={awards}
        width={listWidth}
        height={2 * itemSize + gap}
        flow="flowRow"
        perLine={columns}
        columnGap={gap}
        lineGap={gap}
        align="center"
        visible={false}
      />
      <Button name="btnContinue" kind="main" label="继 续" x={225} y={awards + 2 * itemSize + gap + 18} />
      {children}
    </component>,
  );
