/*
 * Reports open fields that an author changed although the type's model doesn't list them. Find
 * compares a component with a fresh one of its type; Known keeps that one and the fields from
 * Unstored, so each type is examined once.
 */
using System.Reflection;

namespace Content.Tool;

/// <summary>Finds public members that an author filled although they are not stored.</summary>
internal static class LostValues
{
    private static readonly Dictionary<Type, (Component Fresh, FieldInfo[] Fields)> Known = [];

    public static void Find(Component component, Action<string> report)
    {
        var type = component.GetType();
        if (!Known.TryGetValue(type, out var known))
            Known[type] = known = (TypeModel.Of(type).New<Component>(), [.. Unstored(type)]);
        foreach (var field in known.Fields)
        {
            object? value = field.GetValue(component), usual = field.GetValue(known.Fresh);
            if (Equals(value, usual) || value is System.Collections.ICollection { Count: 0 }) continue;
            // A list that starts empty and now holds something counts as filled; otherwise the
            // next line would pass it over as an object that the class made.
            bool filled = usual is System.Collections.ICollection { Count: 0 };
            if (!filled && value is not (null or string) && usual is not null && !field.FieldType.IsValueType) continue; // both made by the class
            report($"{component} has a value in {NameOf(field)}, which is not stored.");
        }
    }

    private static IEnumerable<FieldInfo> Unstored(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var stored = TypeModel.Of(type).Fields.Select(static f => f.Field).ToHashSet();
        // Goes up class by class, since reflection on a derived type leaves out the private
        // backing fields of its bases.
        for (var t = type; t is not null && t != typeof(Component); t = t.BaseType)
        {
            foreach (var field in t.GetFields(own))
            {
                // A property with a public setter counts as open too: "<Title>k__BackingField"
                // leads to Title.
                bool open = field.IsPublic || field.Name[0] == '<' && t.GetProperty(NameOf(field), own)?.SetMethod is { IsPublic: true };
                if (open && !field.IsInitOnly && !stored.Any(s => s.MetadataToken == field.MetadataToken && s.Module == field.Module)) yield return field;
            }
        }
    }

    // The field behind a property is called "<Name>k__BackingField".
    private static string NameOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
}
