namespace VIDA;

/// <summary>The value is refreshed on hidden objects too, since it may have to show them again.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AlwaysUpdate : Attribute;

/// <summary>The value reads the widget's index.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UsesIndex : Attribute;

/// <summary>What the widget's instance type means for the value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InstanceTypes(Type type) : Attribute
{
    public Type Type => type;
}
