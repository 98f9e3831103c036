import { prefab } from "#layout";

/** What moves behind the login window. */
export default prefab(
  "resources/animation/123-ui-meixuan2-dabao/123-ui-meixuan2_Load.lh",
  <skeleton name="effect" src="resources/animation/login/login.skel" animation="idle" loop />,
);
