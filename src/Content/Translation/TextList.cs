using System.Text.Json;

namespace Content.Translation;

/// <summary>A text that players read, as it is written in English, and what a translator has to know of it.</summary>
/// <param name="Sense">Tells apart two texts that are the same in English alone.</param>
/// <param name="Group">The file of translations that it belongs to.</param>
/// <param name="Place">Where it stands: a key, or the file of a screen.</param>
/// <param name="Note">What kind of text it is, and who says it.</param>
public sealed record SourceText(string English, string Sense, string Group, string Place, string Note)
{
    /// <summary>What a translation is found by.</summary>
    public (string, string) Key => (Sense, English);
}

/// <summary>Gathers all texts that players read while the baker writes them.</summary>
public sealed class TextList
{
    // Tables of the server, and which of their columns players read.
    private static readonly Dictionary<string, string[]> Sent = new()
    {
        ["News.json"] = ["title", "text", "link"], ["Pages.json"] = ["title", "text", "link"], ["Remarks.json"] = ["title", "text"],
        ["Neighbours.json"] = ["motto"], ["Guilds.json"] = ["name", "comment", "board"], ["SummonPages.json"] = ["title", "text"],
        ["Wares.json"] = ["Title", "About"], ["Shops.json"] = ["Title"], ["Serials.json"] = ["message"],
        ["Letters.json"] = ["title", "message"], ["SummonTables.json"] = ["msg", "name", "btext", "confirm", "bonus_msg", "message"],
    };

    /// <summary>Each language calls itself by its own name, whoever reads it.</summary>
    public static readonly (string Language, string Name)[] LanguageNames =
        [(GameUtility.Lang_en, "English"), (GameUtility.Lang_fr, "Français"), (GameUtility.Lang_de, "Deutsch"), (GameUtility.Lang_es, "Español")];

    private readonly List<SourceText> texts = [];
    private readonly Dictionary<string, string> uses = [];

    /// <summary>Words that stand in files of objects and records, and have no key.</summary>
    public HashSet<string> Loose { get; } = [];

    /// <summary>Those among them that neighbours say where players may have typed something.</summary>
    public HashSet<string> Sayings { get; } = [];

    /// <summary>Who says a line of the story, by its key.</summary>
    public static Dictionary<string, string> Speakers { get; } = [];

    /// <summary>Takes the words on a screen, and notes where those with a key are shown.</summary>
    public void Take(string file, GameObject top)
    {
        if (file.StartsWith("Gallery", StringComparison.Ordinal)) return; // only developers see it
        foreach (var component in top.Components) Take(file, component, component is Label label ? KindOf(label) : component is FlowNode ? "question or message" : "explanation");
        foreach (var child in top.Transform.Children) Take(file, child.GameObject);
    }

    /// <summary>Takes the marked words of any object or record, and of all that it holds.</summary>
    public void Take(string file, object holder, string kind)
    {
        foreach (var field in TypeModel.Of(holder.GetType()).Fields)
        {
            switch (field.Get(holder))
            {
                case string text when field.IsWords: Add(file, text, kind); break;
                case IEnumerable<string> list when field.IsWords: foreach (string text in list) Add(file, text, kind); break;
                case string or null or EngineObject: break;
                case System.Collections.IEnumerable list when TypeModel.ElementOf(field.Type) is { } element && TypeModel.IsRecord(element):
                    foreach (object? item in list) if (item is not null) Take(file, item, kind);
                    break;
                case var value when TypeModel.IsRecord(field.Type): Take(file, value, kind); break;
            }
        }
    }

    /// <summary>Takes what the master data say without a table of texts.</summary>
    public void TakeRecords(object tables)
    {
        foreach (var table in tables.GetType().GetFields())
            if (table.GetValue(tables) is Array records)
                foreach (object record in records) Words.Change(record, text => Note($"Data/{table.Name}", text));

        string Note(string place, string text)
        {
            if (!string.IsNullOrEmpty(text)) Add(place, text, "");
            return text;
        }
    }

    /// <summary>Takes the words of a table that the server sends.</summary>
    public void Take(string file, string json)
    {
        if (!Sent.TryGetValue(Path.GetFileName(file), out string[]? columns)) return;
        Look(JsonDocument.Parse(json).RootElement);

        void Look(JsonElement at)
        {
            if (at.ValueKind == JsonValueKind.Array)
                foreach (var item in at.EnumerateArray()) Look(item);
            if (at.ValueKind == JsonValueKind.Object)
                foreach (var part in at.EnumerateObject())
                    if (part.Value.ValueKind != JsonValueKind.String) Look(part.Value);
                    else if (columns.Contains(part.Name))
                    {
                        Add(file, part.Value.GetString()!, part.Name);
                        if (Path.GetFileName(file) is "Neighbours.json" or "Guilds.json" or "Remarks.json") Sayings.Add(OneLine(part.Value.GetString()!));
                    }
        }
    }

    /// <summary>Takes a table of texts.</summary>
    public void TakeTable(string table, string source, string id, string english) =>
        texts.Add(new SourceText(english, "", GroupOf(table, source, id), $"{table}.{id}", ""));

    /// <summary>All of them, each once, in a lasting order.</summary>
    public List<SourceText> All(Senses senses)
    {
        var all = texts.Select(text => text with { Sense = senses.Of(text.Place), Note = text.Note != "" ? text.Note : Speakers.GetValueOrDefault(text.Place) ?? uses.GetValueOrDefault(text.Place, "") });
        return [.. all.GroupBy(static text => text.Key).Select(static same => same.First() with { Note = string.Join("; ", same.Select(static text => text.Note).Where(static note => note != "").Distinct().Take(3)) })];
    }

    /// <summary>Keeps the list for those who bring translations up to date.</summary>
    public void Save(string file, Senses senses) =>
        File.WriteAllLines(file, All(senses).Select(static text => string.Join('\t', text.Group, text.Place, text.Note, text.Sense, text.English)));

    public static List<SourceText> Load(string file) =>
        [.. File.ReadLines(file).Select(static line => line.Split('\t')).Select(static part => new SourceText(part[4], part[3], part[0], part[1], part[2]))];

    private void Add(string file, string text, string kind)
    {
        if (IsKey(text)) uses.TryAdd(text, $"{kind} in {file}");
        if (IsKey(text) || text.StartsWith('_') || !text.Any(char.IsLetter) && text != "%" || LanguageNames.Any(own => own.Name == text)) return;
        string english = OneLine(text);
        if (Loose.Add(english)) texts.Add(new SourceText(english, "", GroupOf(file), file, kind));
    }

    /// <summary>Tables and files of translations hold a text on one line.</summary>
    public static string OneLine(string text) => text.ReplaceLineEndings("<br>");

    private static bool IsKey(string text) => text.IndexOf('.') is > 0 and var dot && dot < text.Length - 1 && text.AsSpan().IndexOfAny(' ', '\n') < 0 && char.IsLetterOrDigit(text[dot + 1]);

    private static string KindOf(Label label)
    {
        for (var at = label.Transform; at is not null; at = at.Parent)
            if (at.GameObject.Components.Any(static c => c is Selectable)) return "button";
        return label.Size >= 30 ? "title" : label.Size >= 22 ? "heading" : "text";
    }

    // Screens, and what the server sends.
    private static string GroupOf(string file) =>
        !file.StartsWith("Data/", StringComparison.Ordinal) ? "screens" : file.EndsWith("Wares.json", StringComparison.Ordinal) || !file.EndsWith(".json", StringComparison.Ordinal) ? "market" : "neighbours";

    private static string GroupOf(string table, string source, string id) => table switch
    {
        "lines" or "ulmy_tut_0" or "guide" or "scene" or "playback_list" => "story",
        "errorcode" or "embed" or "err" or "download" => "errors",
        "help" or "contact" or "title" => "help",
        "quest" => "battle",
        "sys" when source == "sys" => "general",
        "sys" => "rooms",
        "unit" or "LocalizedUnitTag" => "units",
        "mail" or "LocalizedNotification" or "LocalizedChatChannelParam" => "neighbours",
        "LocalizedGacha" or "seasonpass" => "market",
        "LocalizedQuestParam" or "quest_info" => "quests",
        "LocalizedMasterParam" => id.Split('_') switch
        {
            [_, "SkillParam" or "AbilityParam", ..] => "skills",
            [_, "UnitParam" or "JobParam", ..] => "units",
            [_, "ItemParam" or "ArtifactParam" or "ConceptCardParam", ..] => "things",
            [_, "TrophyParam" or "ChallengeCategoryParam" or "TrophyCategoryParam", ..] => "missions",
            _ => "names",
        },
        _ => "market",
    };
}
