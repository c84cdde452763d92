import "./PetMainCtrl.ts";
import "./GetPetCtrl.ts";
