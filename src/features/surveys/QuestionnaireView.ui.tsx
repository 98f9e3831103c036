import { inPackage } from "#layout";
import { Body, Button, itemSize, Note, On, PopUp, Well } from "../../ui/layout";

const window = { width: 600, height: 750 };
const edge = 40;
const width = window.width - 2 * edge;

export default inPackage("Questionnaire", {
  QuestionnaireView: (
    <PopUp {...window}>
      <image src="survey_question" x={edge} y={76} />
      <list name="List" x={edge} y={262} width={width} height={210} align="center" lineGap={20} scroll="none">
        <component width={width} height={90}>
          <Body name="Txt" size={30} width={width} align="center" />
        </component>
        <Button kind="go">
          <On
            name="LinkTxt"
            text="去说两句"
            ground="honey"
            size={34}
            width={230}
            height={82}
            align="center"
          />
        </Button>
      </list>
      <Note text="答完就送" size={24} x={edge} y={476} width={width} height={40} align="center" />
      <Well x={edge} y={522} width={width} height={170} />
      <list
        name="AwardsList"
        item="Comm/ItemIcon"
        x={edge + 20}
        y={546}
        width={width - 40}
        height={itemSize}
        flow="row"
        align="center"
        columnGap={20}
        scroll="none"
      />
    </PopUp>
  ),
});
