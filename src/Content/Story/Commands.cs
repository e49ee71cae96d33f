using System.Globalization;
using System.Reflection;

namespace Content.Story;

/// <summary>
/// Any command by its own name and fields, for what the screenplay has no word of its own: "Event2dAction_StandShake CharaID=Renn Duration=0.3". Parts of a value
/// are divided by ",", members of a list by ";", and what follows " : " is the command's text.
/// </summary>
internal static class Commands
{
    /// <param name="keep">Gives words their key.</param>
    public static EventAction Read(string line, Func<string, string> keep)
    {
        var (head, words) = line.Split(" : ", 2) is [var before, var after] ? (before, after) : (line, "");
        string[] parts = head.Split(' ');
        if (typeof(EventAction).Assembly.GetType("VIDA." + parts[0]) is not { IsAbstract: false } type || !type.IsSubclassOf(typeof(EventAction)))
            throw new FormatException($"There is no command {parts[0]}.");
        var command = (EventAction)Activator.CreateInstance(type)!;
        foreach (string part in parts[1..]) Set(part.Split('=', 2), static (kind, text) => Value(kind, text));
        if (words != "") Set(["TextID", keep(words)], static (_, key) => key);
        return command;

        void Set(string[] pair, Func<Type, string, object> read)
        {
            var field = type.GetField(pair[0], BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase) ??
                throw new FormatException($"{type.Name} has no {pair[0]}, but {string.Join(", ", type.GetFields().Select(static one => one.Name))}.");
            field.SetValue(command, read(field.FieldType, pair[^1]));
        }
    }

    /// <summary>All clips lie together; stories have none of their own.</summary>
    public static AnimationData Motion(string clip) => new() { Name = clip, Path = ActorAction.PREFIX_PATH.Default };

    private static object Value(Type type, string text)
    {
        if (type.IsEnum) return Enum.Parse(type, text);
        if (type == typeof(Texture)) return Ref.To<Texture2D>(text);
        if (type.IsSubclassOf(typeof(EngineObject))) return typeof(Ref).GetMethod(nameof(Ref.To))!.MakeGenericMethod(type).Invoke(null, [text])!;
        if (type == typeof(AnimationData)) return text == "Idle" ? new AnimationData { Type = AnimationData.AnimationTypes.Idle } : Motion(text);
        if (type == typeof(IntVector2)) return EventScript.ConvToIntVector2Grid(text);
        if (type == typeof(Vector2)) return new Vector2(Numbers(text));
        if (type == typeof(Vector3)) return new Vector3(Numbers(text));
        if (type == typeof(Color)) return Numbers(text) is [var r, var g, var b, var a] ? new Color(r, g, b, a) : throw new FormatException($"{text} is no colour.");
        if (type.GetElementType() is not { } member) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        string[] values = text.Split(';');
        var list = Array.CreateInstance(member, values.Length);
        for (int i = 0; i < values.Length; i++) list.SetValue(Value(member, values[i]), i);
        return list;
    }

    private static float[] Numbers(string text) => Array.ConvertAll(text.Split(','), static part => float.Parse(part, CultureInfo.InvariantCulture));
}
