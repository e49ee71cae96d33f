using System.Reflection;

namespace Content.Checks.LooseEnds;

/// <summary>Members of answers that the server never fills, or that it fills and nobody reads.</summary>
internal static class IdleMembers
{
    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var server = parts.Server.ToArray();
        var client = parts.Program.Where(static m => m.Source.StartsWith("Game/", StringComparison.Ordinal) || m.Source.StartsWith("Tessaril/", StringComparison.Ordinal)).ToArray();
        var filled = server.SelectMany(static m => m.Writes).ToHashSet();
        var kept = server.SelectMany(static m => m.Reads).ToHashSet();
        // What packs a record for the way reads all of it.
        var read = client.Where(static m => !m.Source.EndsWith(".g.cs", StringComparison.Ordinal)).SelectMany(static m => m.Reads).ToHashSet();
        var merged = Merged(parts);
        // Sections of the player's state go into members of their name.
        var sections = server.SelectMany(static m => m.Texts).Select(static text => text.Text).ToHashSet();
        var made = server.SelectMany(static m => m.Calls).Where(static call => call.Contains("::.ctor", StringComparison.Ordinal)).Select(static call => call.Split("::")[0]).Distinct();
        var answers = made.Select(parts.Code.Find).OfType<CompiledType>().Where(static type => type.Source.StartsWith("Game/", StringComparison.Ordinal))
            .SelectMany(parts.Code.Line).Where(static type => type.IsRecord).Distinct();
        // What a request brought, whoever sent it has filled.
        var brought = server.SelectMany(static m => m.Mentions).Where(static mention => mention.To.StartsWith("Server.Calls.Call::Read`1(", StringComparison.Ordinal))
            .Select(static mention => mention.Type);
        var tables = Within(parts.Code, [typeof(JSON_MasterParam).FullName!, typeof(Json_QuestList).FullName!, .. brought]);
        foreach (var type in answers.Where(type => !tables.Contains(type)))
        {
            foreach (var field in type.Fields.Where(static field => (field.Attributes & (FieldAttributes.Public | FieldAttributes.Static)) == FieldAttributes.Public))
            {
                string member = $"{type.Name}::{field.Name}";
                bool isFilled = filled.Contains(member) || sections.Contains(field.Name);
                bool isRead = read.Contains(member) || kept.Contains(member) || merged.Contains(type.Name) && Answer.Taken.Any(taken => taken.Name == field.Name && Written(taken.Type) == field.Type);
                if (isFilled && !isRead) yield return new(type, $"nothing reads {type.Short}.{field.Name}");
                if (!isFilled && read.Contains(member)) yield return new(type, $"the server never fills {type.Short}.{field.Name}");
            }
        }
    }

    /// <summary>
    /// Answers that are handed to <see cref="Answer.Merge"/>, which finds their members by name: by the node that asked, if it doesn't take
    /// them in its own way, by a method that names their type, or by a class that unpacks them and hands them on as objects.
    /// </summary>
    private static HashSet<string> Merged(GameParts parts)
    {
        string merge = $"{typeof(Answer).FullName}::{nameof(Answer.Merge)}(", node = typeof(RequestNode<>).FullName!, take = $"{node}::Take(";
        bool Merges(CompiledMethod method) => method.Calls.Exists(call => call.StartsWith(merge, StringComparison.Ordinal) || call.StartsWith(take, StringComparison.Ordinal));
        var named = parts.Program.Where(Merges).SelectMany(static method => method.Takes.Concat(method.Mentions.Select(static mention => mention.Type)));
        var asked = parts.Code.Types.Where(type => parts.Code.Derives(type, node) &&
            parts.Code.Line(type).SelectMany(static t => t.Methods).First(static method => method is { Name: "Take", Parameters: 1 }) is var taker && Merges(taker));
        string[] unpackers = [.. parts.Program.Where(static method => method.Takes is ["Object"]).Where(Merges).Select(static method => method.Owner.Name)];
        var unpacked = parts.Program.Where(method => Array.Exists(unpackers, name => method.Owner.Name == name || method.Owner.Name.StartsWith(name + "/", StringComparison.Ordinal)))
            .SelectMany(static method => method.Reads).Select(parts.Code.TypeOf).OfType<string>();
        return [.. named, .. unpacked, .. asked.SelectMany(static type => type.GivenToBase)];
    }

    private static string Written(Type type) =>
        type.IsArray ? Written(type.GetElementType()!) + "[]" : type.IsPrimitive ? type.Name : type.FullName!.Replace('+', '/');

    /// <summary>These records and those within them, such as the rows of the tables, which the content fills by name.</summary>
    private static HashSet<CompiledType> Within(CompiledCode code, IEnumerable<string> documents)
    {
        var found = new HashSet<CompiledType>();
        var open = new Stack<CompiledType>(documents.Select(code.Find).OfType<CompiledType>());
        while (open.TryPop(out var type))
        {
            if (!found.Add(type)) continue;
            foreach (var field in type.Fields)
                if (code.Find(field.Type.TrimEnd('[', ']')) is { } inner) open.Push(inner);
        }
        return found;
    }
}
