namespace Content.Tables;

/// <summary>The sample world's master data, made from the tables beside this file, with all texts that it needs.</summary>
public sealed partial class World
{
    private readonly SortedDictionary<string, string> texts = new(StringComparer.Ordinal);
    private readonly SortedDictionary<string, string> questTexts = new(StringComparer.Ordinal);

    private World(Sheet skillTable)
    {
        Master = new JSON_MasterParam();
        AddRules();
        AddSkills(skillTable.Rows);
        AddJobs();
        AddUnits();
        AddItems();
        AddShops();
        AddGear();
        AddSummonItems();
        AddRunes();
        AddSummons();
        AddMissions();
        AddQuests();
        AddFurnishings();
        AddCoop();
        AddDrops();
        AddSideQuests();
        AddSagas();
        AddContests();
        AddQuestRankings();
        AddTower();
        AddCrewTower();
        AddGuildRaids();
        AddRaids();
        AddGuildWars();
        AddWorldRaids();
        AddVersus();
        AddMusic();
        AddNews();
        AddExpeditions();
        AddPlainTables();
        AddUnitFilters();
        AddDoors();
        AddBonds();
        AddHigherJobs();
        AddHomeGrounds();
        AddTalents();
        AddHeirlooms();
        AddCostumes();
        Master.Skill = [.. skills];
        Master.Ability = [.. abilities];
        Master.Buff = [.. buffs.Values];
        Master.Cond = [.. conditions.Values];
        foreach (var item in items.Where(static item => new ItemParam { type = (EItemType)item.type }.CheckEquipEnhanceMaterial())) item.facilitypt = 10 << item.rare; // to a guild
        Master.Item = [.. items];
        Master.Recipe = [.. recipes];
    }

    public JSON_MasterParam Master { get; }

    /// <summary>English texts by their key.</summary>
    public IReadOnlyDictionary<string, string> Texts => texts;

    public IReadOnlyDictionary<string, string> QuestTexts => questTexts;

    public static World Make() => new(Sheet.Read("Skills"));

    /// <summary>A world with other skills, to try them.</summary>
    public static World Make(Sheet skillTable) => new(skillTable);

    /// <summary>Turns a name into a part of an id: "Here Be Dragons" becomes HERE_BE_DRAGONS.</summary>
    public static string Id(string name) => string.Join('_', name.ToUpperInvariant()
        .Split([' ', '-'], StringSplitOptions.RemoveEmptyEntries)
        .Select(static word => string.Concat(word.Where(char.IsAsciiLetterOrDigit))));

    private void Say<T>(string iname, string name, string? about = null) => Say<T>(texts, iname, name, about);

    private static void Say<T>(IDictionary<string, string> where, string iname, string name, string? about)
    {
        where[typeof(T).GenerateLocalizedID(iname, "NAME")] = name;
        if (about != null) where[typeof(T).GenerateLocalizedID(iname, "EXPR")] = about;
    }

    /// <summary>One value a level, each so many times the one before.</summary>
    private static int[] Curve(int levels, double first, double growth) =>
        [0, .. Enumerable.Range(0, levels - 1).Select(i => (int)Math.Round(first * Math.Pow(growth, i) / 5) * 5)];
}
