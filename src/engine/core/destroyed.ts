export * from "../../shared/destroyed";
