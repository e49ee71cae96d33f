namespace Engine;

/// <summary>Marks a field that is no public instance field, but is stored and copied like one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StoredAttribute : Attribute;
