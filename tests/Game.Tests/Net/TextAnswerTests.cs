using System.Collections;
using System.Reflection;
using Jx;

namespace VIDA.Tests.Net;

/// <summary>The game's reader of text knows no yes or no, no enums and no lists but arrays. The compiler doesn't mind, but the player lands at the title.</summary>
public class TextAnswerTests
{
    private static readonly MethodInfo Parse = typeof(JSONParser).GetMethod(nameof(JSONParser.parseJSONObject))!;

    [Fact]
    public void Each_field_of_an_answer_can_be_read()
    {
        var game = typeof(FlowNode).Assembly;
        var answers = game.GetTypes().Select(AnswerOf).Concat(Calls(game.ManifestModule).Select(AnswerOf)).OfType<Type>().ToHashSet();
        var wrong = new List<string>();
        foreach (var record in WithParts(answers))
        {
            foreach (var field in record.GetFields(BindingFlags.Instance | BindingFlags.Public))
                if (!IsRead(record, field)) wrong.Add($"{record}.{field.Name}");
        }

        Assert.True(answers.Count > 100, "Where are the requests?");
        Assert.Empty(wrong);
    }

    /// <summary>What a node gets as text.</summary>
    private static Type? AnswerOf(Type node)
    {
        if (node.ContainsGenericParameters || node.CustomAttributes.Any(static mark => mark.AttributeType.Name.StartsWith("PackedAnswer", StringComparison.Ordinal))) return null;
        for (var type = node; type is not null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(RequestNode<>)) return type.GetGenericArguments()[0];
        return null;
    }

    /// <summary>What is read without a node, or in another way than by its name.</summary>
    private static Type? AnswerOf(MethodBase reader) =>
        (reader.DeclaringType == typeof(FlowNode_Network) || reader.DeclaringType == typeof(Answer)) && reader.GetGenericArguments() is [var answer] ? answer : null;

    /// <summary>The generic methods that a program calls, with their types.</summary>
    private static IEnumerable<MethodBase> Calls(Module program)
    {
        const int First = 0x2B000001;
        for (int token = First; ; token++)
        {
            MethodBase? method = null;
            try
            {
                method = program.ResolveMethod(token);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (Exception e) when (e is ArgumentException or BadImageFormatException)
            {
                // Its types are those of the generic class that calls it.
            }
            if (method is not null) yield return method;
        }
    }

    private static HashSet<Type> WithParts(IEnumerable<Type> answers)
    {
        var (all, open) = (new HashSet<Type>(), new Stack<Type>(answers));
        while (open.TryPop(out var type))
        {
            while (type.IsArray) type = type.GetElementType()!;
            if (type.IsValueType || type == typeof(string) || type.IsAssignableTo(typeof(IEnumerable)) || type.GetConstructor([]) is null || !all.Add(type)) continue;
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public)) open.Push(field.FieldType);
        }
        return all;
    }

    private static bool IsRead(Type record, FieldInfo field)
    {
        try
        {
            Parse.MakeGenericMethod(record).Invoke(null, [$"{{\"{field.Name}\":{Sample(field.FieldType)}}}"]);
            return true;
        }
        catch (TargetInvocationException e) when (e.InnerException is JSONParser.JSONException or MissingMethodException)
        {
            return false;
        }
    }

    private static string Sample(Type type) =>
        type == typeof(string) ? "\"\"" : type.IsArray ? $"[{Sample(type.GetElementType()!)}]" : type.IsAssignableTo(typeof(IEnumerable)) ? "[1]" : type.IsValueType ? "1" : "{ }";
}
