import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import type { ButtonProps } from "../../shared/layout/format";
import { Bright, Holder, On } from "../../ui/layout";
import { LoadBar } from "./painting";

/** The one thing to do next. The window writes what it is. */
const Main = (props: ButtonProps) => (
  <button width={340} height={112} centerX={0} centerY={546} downEffect={1} {...props}>
    <loader
      name="Bg"
      url="ui://LoginBase/common_btn_huang_max"
      x={170}
      y={56}
      width={340}
      height={112}
      pivotX={0.5}
      pivotY={0.5}
      anchor
      touchable={false}
    />
    <On ground="honey" name="Txt" size={42} x={170} y={50} pivotX={0.5} pivotY={0.5} anchor align="center" />
    <Holder name="Shine" x={170} y={52} />
  </button>
);

export default inPackage("LoginWin", {
  LoginWin: (
    <component
      width={750}
      height={1334}
      transitions={[
        {
          name: "Size",
          steps: ["LoginButton", "EnterGame"].map((target) => ({
            target,
            prop: "scale",
            from: 1,
            to: 1.05,
            duration: 0.9,
            ease: "quadInOut",
            repeat: 1,
            yoyo: true,
          })),
        },
      ]}
    >
      <component name="LoginBaseCom" src="LoginBase/LoginBaseCom" left={0} right={0} top={0} bottom={0} />
      <component name="LoginTestNode" width={460} height={84} centerX={0} centerY={442}>
        <image src="login_field" left={0} right={0} top={0} bottom={0} />
        <image src="login_person" x={26} y={18} />
        <input
          name="AccinputLabel"
          x={82}
          width={296}
          height={80}
          size={32}
          font="TITLE"
          align="center"
          color={textColors.strong}
          maxLength={32}
          prompt="请输入账号"
        />
      </component>
      <Main name="LoginButton" />
      <component name="ServerNode" width={420} height={64} centerX={0} centerY={446} touchThrough>
        <image src="login_glass" left={0} right={0} top={0} bottom={0} />
        <loader name="ServerStateImg" x={24} y={16} width={32} height={32} touchable={false} />
        <Bright name="ServerName" size={28} x={70} width={280} height={62} align="center" />
        <button name="SelectBtn" width={420} height={64} downEffect={0}>
          <Bright
            text="换区"
            size={24}
            color={textColors.bright}
            x={350}
            width={56}
            height={62}
            align="center"
          />
        </button>
      </component>
      <Main name="EnterGame" />
      <LoadBar />
      <button name="NoticeBtn" x={654} y={40} width={76} height={80}>
        <image src="login_notice" />
      </button>
    </component>
  ),
});
