namespace Engine;

/// <summary>Marks a component class whose <c>Update</c> runs before that of all others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EarlyAttribute : Attribute;
