export enum ShopType {
  Blacks = -1,
  None = 0,
  Diamonds = 1,
  GiftBag = 2,
  MessyGoods = 3,
  Furniture = 4,
  Clothing = 5,
  Special = 6,
  Market = 7,
}

/** The period in which a ware can be bought only so often. */
export enum ShopLimitType {
  None = 0,
  Day = 1,
  Week = 2,
  Month = 3,
}

/** To whom a ware is shown. */
export enum waresLimitType {
  None = 0,
  LV = 1,
  Hero = 2,
}

export enum ShopDeliveryType {
  None = 0,
  Item = 1,
  Artifacts = 2,
}

export const BuyTimesMax = 5;
