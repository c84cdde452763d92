import "./PetMainCtrl.ts";
