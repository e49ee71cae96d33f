namespace VIDA;

/// <summary>
/// Marks a rule that reckons with floating point, because its rounding is part of the game. Elsewhere in the rules of battles the
/// compiler refuses it (TES002). Only what every machine rounds alike is allowed: the four operations, roots and roundings.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Class)]
public sealed class FractionsAttribute : Attribute;
