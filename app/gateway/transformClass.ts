type Model<Instance> = {
  new (): Instance;
  /** Names the members that hold other models. */
  nested?: () => Record<string, Model<unknown>>;
  /** The model only says of which type a member is: what the answer lacks stays missing. */
  isPartial?: true;
};

/**
 * Turns an answer of the back end into instances of a model class. Members that the answer lacks or holds as null keep
 * the model's defaults; members that the model does not declare come along as they are. The back end sends some numbers
 * as texts, and some texts as numbers: they become what the model declares.
 */
export async function transformClass<Instance>(answer: Promise<unknown>, model: Model<Instance>): Promise<Instance> {
  return convert(await answer, model) as Instance;
}

/** The same for an answer that is a list. */
export async function transformClassArray<Instance>(
  answer: Promise<unknown>,
  model: Model<Instance>,
): Promise<Instance[]> {
  return convert(await answer, model) as Instance[];
}

function convert(value: unknown, model?: Model<unknown>): unknown {
  if (Array.isArray(value)) return value.filter((item) => item !== null).map((item) => convert(item, model));
  if (typeof value !== "object" || value === null) return value;

  const declared = (model ? new model() : {}) as Record<string, unknown>;
  const record: Record<string, unknown> = model?.isPartial ? {} : declared;
  const nested = model?.nested?.();
  for (const [key, member] of Object.entries(value)) {
    // JSON can carry a member of this name; copying it would replace the record's prototype.
    if (member !== null && key !== "__proto__") record[key] = asDeclared(convert(member, nested?.[key]), declared[key]);
  }
  return record;
}

function asDeclared(value: unknown, declared: unknown): unknown {
  if (typeof value === "number" && typeof declared === "string") return String(value);
  const isNumber = typeof value === "string" && value.trim() !== "" && Number.isFinite(Number(value));
  return isNumber && typeof declared === "number" ? Number(value) : value;
}
