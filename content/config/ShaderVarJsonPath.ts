import type { ShaderList } from "../../src/shared/tables/files";

/** The renderer compiles a shader when it first draws with it: there is none to prepare. */
const shaders: ShaderList = {};

export default shaders;
