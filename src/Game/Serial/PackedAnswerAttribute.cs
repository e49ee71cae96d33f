namespace VIDA;

/// <summary>Gives a request node the record "MP_Response" in which the server packs its answer.</summary>
/// <typeparam name="TBody">What the answer holds besides the state.</typeparam>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class PackedAnswerAttribute<TBody> : Attribute;
