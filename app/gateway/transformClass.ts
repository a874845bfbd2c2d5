/** A model class names in `nested` those of its members that hold other models. */
type Model<Instance> = {
  new (): Instance;
  nested?: () => Record<string, Model<unknown>>;
};

/**
 * Turns an answer of the back end into instances of a model class. Members that the answer lacks or holds as null keep
 * the model's defaults; members that the model does not declare come along as they are.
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

  const record = (model ? new model() : {}) as Record<string, unknown>;
  const nested = model?.nested?.();
  for (const [key, member] of Object.entries(value)) {
    // JSON can carry a member of this name; copying it would replace the record's prototype.
    if (member !== null && key !== "__proto__") record[key] = convert(member, nested?.[key]);
  }
  return record;
}
