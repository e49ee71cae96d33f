namespace VIDA.Tests;

/// <summary>The master data of scenarios: plain rules without chance, and whatever records their lines add.</summary>
internal sealed class ScenarioWorld
{
    public const string Quest = "QUEST";

    /// <summary>For each first word, the table that it adds to and what its entries say unless told otherwise.</summary>
    private static readonly Dictionary<string, (string Table, string Usual)> Tables = new()
    {
        ["skill"] = ("Skill", "type=Skill target=EnemySide eff_type=Attack eff_calc=Scale sran=Diamond range=1 eff_h=2 ehpa=1 cap=1 motnm=any effnm=any"),
        ["buff"] = ("Buff", "rate=100 turn=9"),
        ["cond"] = ("Cond", "type=FailCondition v=100 r=100"),
        ["trap"] = ("Trick", "target=UnitAll eff_target=UnitAll visual=2"),
        ["weather"] = ("Weather", "ch_cl=999"),
        ["cover"] = ("ProtectSkill", "type=Turn dmg_type=TotalDamage ini=9 max=9 range=1 height=2"),
        ["revival"] = ("SkillRevival", ""),
        ["form"] = ("DynamicTransformUnit", ""),
        ["mirror"] = ("SkillManipulate", "type=Turn ini=9 max=9 dmg_type=TotalDamage ratio=100 is_elems=1,1,1,1,1,1,1"),
        ["pierce"] = ("SkillManipulatePierce", ""),
        ["followup"] = ("SkillAdditional", ""),
        ["antishield"] = ("SkillAntiShield", ""),
        ["lastresort"] = ("SkillAutoHpJudge", ""),
        ["thing"] = ("BreakObj", ""),
        ["mind"] = ("AI", "heal=50 skil_prio=Heal,CureCondition,Damage,FailCondition,Support,DisableCondition,Transform,Protect,Manipulate"),
        ["ground"] = ("Geo", "cost=1"),
        ["weapon"] = ("Artifact", ""),
        ["swing"] = ("Weapon", "atk=10"),
        ["job"] = ("Job", ""),
        ["jobset"] = ("JobSet", ""),
        ["unit"] = ("Unit", "grow=FLAT sw=1 sh=1 sd=1 hp=100 mp=100 atk=30 def=10 mag=30 mnd=10 spd=100 mov=3 jmp=1 inimp=-50 dskl=STRIKE"),
    };

    private readonly JSON_MasterParam master = new()
    {
        Fix = [new JSON_FixParam()],
        Grow = [new JSON_GrowParam { type = "FLAT", curve = [new JSON_GrowCurve { lv = 1 }] }],
        Rarity = [new JSON_RarityParam { unitcap = 1, jobcap = 1 }],
        UnitLvTbl = [0],
        AbilityRank = [0],
    };

    private readonly Json_QuestList quests = new()
    {
        quests = [new JSON_QuestParam { iname = Quest, type = (int)QuestTypes.Free, map = [new JSON_MapParam { scn = "cells", set = "places" }] }],
    };

    private readonly Dictionary<string, string[]> skills = [], off = [];

    public ScenarioWorld()
    {
        foreach (var line in Scenario.Lines(Text("Usual.txt"))) line.Run(() => Read(line.Words));
    }

    public static string Folder => Path.Combine(AppContext.BaseDirectory, "Battle", "Rules");

    public static string Text(string file) => File.ReadAllText(Path.Combine(Folder, file));

    public bool Knows(string unit) => master.Unit?.Any(known => known.iname == unit) == true;

    public int ElementOf(string unit) => master.Unit.FirstOrDefault(known => known.iname == unit)?.elem ?? 0;

    /// <summary>A unit of the party, with its skills.</summary>
    public Json_Unit Member(string unit, int iid) => new()
    {
        iid = iid,
        iname = unit,
        lv = 1,
        jobs = off.ContainsKey(unit) ? [new Json_Job { iid = iid, iname = "TRADE", rank = 1 }] : null!,
        select = new Json_UnitSelectable { job = iid },
        abil = skills.ContainsKey(unit) ? new Json_MasterAbility { iid = iid, iname = "AB_" + unit } : null!,
        invalid_skills = [.. Enum.GetValues<EInvalidSkillApplyType>().Select(battles => new Json_InvalidSkillApplyType { apply_type = (int)battles, skills = SwitchedOff(unit) })],
    };

    private Json_InvalidSkillData[] SwitchedOff(string unit) => !off.TryGetValue(unit, out string[]? unwanted) ? [] :
    [
        new() { skill_iname = InvalidSkillData.SYS_USE_INVALIDSKILL_KEY, item_type = (int)EInvalidSkillType.SETTING },
        .. unwanted.Select(static skill => new Json_InvalidSkillData { skill_iname = skill }),
    ];

    /// <summary>A foe's skills, which it uses whenever it can.</summary>
    public JSON_EquipAbility[]? Abilities(string unit) => skills.TryGetValue(unit, out string[]? known)
        ? [new JSON_EquipAbility { iname = "AB_" + unit, rank = 1, skills = Array.ConvertAll(known, static skill => new JSON_EquipSkill { iname = skill, rate = 100, check_cnt = 1 }) }]
        : null;

    /// <summary>Makes this the game's master data.</summary>
    public void Load()
    {
        foreach (object record in (object[])[master, master.Fix[0]])
            foreach (var list in record.GetType().GetFields().Where(field => field.FieldType.IsArray && field.GetValue(record) is null))
                list.SetValue(record, Array.CreateInstanceFromArrayType(list.FieldType, 0));
        var hub = GameManager.Instance;
        hub.mMasterParam = new MasterParam();
        hub.Deserialize(master);
        hub.Deserialize(quests);
    }

    public void Read(string[] words)
    {
        switch (words)
        {
            case ["rules", .. var rest]: Fields.Fill(master.Fix[0], rest); break;
            case ["quest", .. var rest]: Fields.Fill(quests.quests![0], rest); break;
            case ["sky", .. var rest]:
                quests.quests![0].wth_set_id = "SKY";
                quests.WeatherSet = [Fields.Fill(new JSON_WeatherSetParam { iname = "SKY" }, rest)];
                break;
            case ["buff", var name, .. var rest]: Add("buff", name, rest.SelectMany(Change)); break;
            case ["unit", var name, .. var rest]:
                string[] own = [.. rest.Where(word => !Learn(name, word))];
                Add("unit", name, off.ContainsKey(name) ? ["jobsets=TRADE", .. own] : own); // what is switched off belongs to a job
                break;
            case [var kind, var name, .. var rest] when Tables.ContainsKey(kind): Add(kind, name, rest); break;
            default: throw new InvalidDataException("These words mean nothing.");
        }
    }

    // "Atk+50%" and "Def-10" become the numbered fields of a buff.
    private static IEnumerable<string> Change(string word, int index)
    {
        if (word.Contains('=')) return [word];
        int sign = word.IndexOfAny(['+', '-']), n = index + 1;
        int value = int.Parse(word[sign..].TrimEnd('%'));
        return [$"type{n}={(int)Enum.Parse<ParamTypes>(word[..sign])}", $"vini{n}={value}", $"vmax{n}={value}", $"calc{n}={(word[^1] == '%' ? 1 : 0)}"];
    }

    private bool Learn(string unit, string word)
    {
        if (word.Split('=') is ["off", var unwanted])
        {
            off[unit] = unwanted.Split(',');
            return true;
        }
        if (word.Split('=') is not ["skills", var list]) return false;
        string[] known = skills[unit] = list.Split(',');
        var ability = new JSON_AbilityParam { iname = "AB_" + unit, cap = 1, type = (int)EAbilityType.Active };
        Fields.Append(master, "Ability", Fields.Fill(ability, known.SelectMany(static (skill, i) => new[] { $"skl{i + 1}={skill}", $"lv{i + 1}=1" })));
        return true;
    }

    private void Add(string kind, string name, IEnumerable<string> words)
    {
        var (table, usual) = Tables[kind];
        object record = Activator.CreateInstance(typeof(JSON_MasterParam).GetField(table)!.FieldType.GetElementType()!)!;
        Fields.TrySet(record, "name=" + name);
        Fields.Append(master, table, Fields.Fill(record, usual.Split(' ', StringSplitOptions.RemoveEmptyEntries).Append("iname=" + name).Concat(words)));
    }
}
