/** No header reads these options yet. */
export class HeaderOption {
  _transparent = false;
  _headerBackTitleEnabled = true;

  static create(): HeaderOption {
    return new HeaderOption();
  }

  withTransparent(): this {
    this._transparent = true;
    return this;
  }

  withoutHeaderBack(): this {
    this._headerBackTitleEnabled = false;
    return this;
  }
}
