import { inPackage } from "#layout";
import { textColors } from "../../../content/art/palette";
import { Button, Frame, Mask } from "../layout";

const width = 620;
const height = 430;
/** Where the text ends and the buttons stand. */
const foot = { bottom: 40, height: 100 };

/** One of three rows of answers. */
const Answers = ({ name, children }: { name: string; children: unknown }) => (
  <component name={name} width={width} height={foot.height} centerX={0} bottom={foot.bottom} visible={false}>
    {children as never}
  </component>
);

const left = { centerX: -132, centerY: 0 };
const right = { centerX: 132, centerY: 0 };

export default inPackage("CheckBox", {
  CheckBoxView: (
    <component width={750} height={1334}>
      <Mask />
      <component
        name="AnimNode"
        width={width}
        height={height}
        pivotX={0.5}
        pivotY={0.5}
        centerX={0}
        centerY={0}
      >
        <Frame
          name="BatchingAnim"
          title="提 示"
          width={width}
          height={height}
          left={0}
          right={0}
          top={0}
          bottom={0}
        >
          <text
            name="Desc"
            size={30}
            color={textColors.strong}
            leading={10}
            left={56}
            right={56}
            top={82}
            bottom={172}
            align="center"
            vAlign="middle"
            autoSize="none"
          />
          <button name="TextBtn" left={56} right={56} top={82} bottom={172} downEffect={0} />
          <Answers name="ConfType">
            <Button name="ConfTypeBtn" kind="yes" label="确 认" centerX={0} centerY={0} />
          </Answers>
          <Answers name="CancelAndConfType">
            <Button name="CancelBtn" kind="no" label="取 消" {...left} />
            <Button name="OkBtn" kind="yes" label="确 认" {...right} />
          </Answers>
          <Answers name="ADType">
            <Button name="CancelBtn_AD" kind="no" label="挑战" {...left} />
            <Button name="OkBtn_AD" kind="yes" label="扫荡" {...right} />
          </Answers>
        </Frame>
      </component>
    </component>
  ),
});
