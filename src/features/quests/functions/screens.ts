import "./NewFunctionOpenCtrl.ts";
