import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { IconName } from "../../shared/icons";
import type { Child } from "../../shared/layout/jsx-runtime";
import { Button, PopUp } from "../layout";

const width = 620;
/** Where the text stands, and below it the buttons. */
const body = { left: 56, right: 56, top: 82, bottom: 172 };
const foot = { bottom: 40, height: 100 };

/** One of three rows of answers. */
const Answers = ({ name, children }: { name: string; children: Child }) => (
  <component name={name} width={width} height={foot.height} centerX={0} bottom={foot.bottom} visible={false}>
    {children}
  </component>
);

const left = { centerX: -132, centerY: 0 };
const right = { centerX: 132, centerY: 0 };
const advert = `ui://Comm/${IconName.BigAdIcon}`;

export default inPackage("CheckBox", {
  CheckBoxView: (
    <PopUp title="提 示" width={width} height={430}>
      <list name="Page" {...body} vAlign="middle">
        <text
          name="Desc"
          size={30}
          color={textColors.strong}
          leading={10}
          width={width - body.left - body.right}
          align="center"
        />
      </list>
      <button name="TextBtn" {...body} downEffect={0} />
      <Answers name="ConfType">
        <Button name="ConfTypeBtn" kind="yes" label="确 认" centerX={0} centerY={0} />
      </Answers>
      <Answers name="CancelAndConfType">
        <Button name="CancelBtn" kind="no" label="取 消" {...left} />
        <Button name="OkBtn" kind="yes" label="确 认" {...right} />
      </Answers>
      <Answers name="ADType">
        <Button name="CancelBtn_AD" kind="no" label="挑战" sign={advert} {...left} />
        <Button name="OkBtn_AD" kind="yes" label="扫荡" sign={advert} {...right} />
      </Answers>
    </PopUp>
  ),
});
