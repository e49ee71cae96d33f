/*
 * Turns the rows of the Units and Monsters tables into unit records of the master data, along with
 * job sets and leader skills for the units. AddUnits is the way in: Unit and Monster both start
 * from Fighter, which fills in what they share, and then add fields of their own. It must run
 * after attacks and abilities are filled, since Monster looks there, and before any call of
 * UnitOf, which searches the finished list. The remaining helpers put changes of statuses into
 * words.
 */
namespace Content.Tables;

// Units and monsters.
public sealed partial class World
{
    /// <summary>
    /// The order counts: PlaceOf gives the position plus one, and Unit picks from
    /// GameUtility.Birthplaces by that number, so both lists have to run in step.
    /// </summary>
    private static readonly string[] Places =
        ["Aldina", "Belgard", "Dormhain", "Rosenburg", "Granford", "Goldlake", "Selka", "Minakaze", "Sands", "Nordrein"];

    /// <summary>Statuses of a usual unit at the first and at the last level.</summary>
    private static readonly (string Status, int First, int Last)[] Usual =
    [
        ("hp", 160, 1840), ("atk", 42, 400), ("def", 20, 210), ("mag", 42, 400), ("mnd", 20, 210), ("dex", 40, 315), ("spd", 95, 132), ("luk", 20, 145),
    ];

    private static readonly string[] Silent = ["flock", "straw"];

    /// <summary>How records of units call what they withstand, after an "r".</summary>
    private static readonly Dictionary<string, string> Withstood = new()
    {
        ["poison"] = "po", ["paralyse"] = "pa", ["stun"] = "st", ["sleep"] = "sl", ["charm"] = "ch", ["stone"] = "sn", ["blind"] = "bl", ["silence"] = "ns", ["root"] = "nm",
        ["disarm"] = "na", ["zombie"] = "zo", ["doom"] = "de", ["berserk"] = "be", ["stop"] = "cs", ["slow"] = "cd", ["limp"] = "do", ["rage"] = "ra", ["freeze"] = "frz",
    };

    /// <summary>
    /// From words in the stays column to fields of JSON_UnitParam, which Fighter sets to 1 by name.
    /// </summary>
    private static readonly Dictionary<string, string> Unmoved = new() { ["throw"] = "no_trw", ["push"] = "no_kb", ["swap"] = "no_chg", ["over"] = "no_pass" };

    private readonly List<Sheet.Row> units = Sheet.Read("Units").Rows;

    private void AddUnits()
    {
        // Unit also adds a leader skill to the shared list as it goes, so this has to run before
        // the constructor copies skills and buffs into Master.
        Master.Unit = [.. units.Select(Unit), .. Sheet.Read("Monsters").Rows.Select(Monster)];
        Master.JobSet = [.. units.SelectMany(JobSets)];
        foreach (var unit in Master.Unit) Say<UnitParam>(unit.iname, unit.name);
    }

    private JSON_UnitParam Unit(Sheet.Row row)
    {
        var unit = Fighter(row);
        int rare = row.Int("rare");
        unit.jobsets = [.. row.List("jobs").Select(job => JobSetId(row, job))];
        unit.jidx = [.. row.List("jobs").Select(static job => "JB_" + job)];
        unit.birth_id = PlaceOf(row, row["birth"]);
        unit.birth = GameUtility.Birthplaces[unit.birth_id - 1];
        unit.sex = (int)row.Enum<ESex>("sex");
        unit.rare = rare;
        // Two above the start but never over five: 2 may rise to 4, and 4 only to 5.
        unit.raremax = Math.Min(rare + 2, 5);
        unit.piece = "IT_SHARD_" + row["id"];
        unit.sub_piece = "IT_SHARD_ALL"; // behind the doors, whoever lacks some of his own
        // The cell holds whom it helps and one effect, parted by a space, such as "fire atk+20"; a
        // single word fails at leader[1].
        string[] leader = row["leader"].Split(' ');
        unit.ls1 = unit.ls2 = unit.ls3 = unit.ls4 = unit.ls5 = unit.ls6 = Leader(row, leader[0], leader[1], "SK_LEADER_" + row["id"], $"{row["name"]}’s Lead");
        unit.recipe1 = unit.recipe2 = unit.recipe3 = unit.recipe4 = unit.recipe5 = "RC_STAR_" + row["element"].ToUpperInvariant();
        return unit;
    }

    /// <summary>The unit that a row of another table mentions.</summary>
    private JSON_UnitParam UnitOf(string iname, Sheet.Row by) => Array.Find(Master.Unit, unit => unit.iname == iname) ?? throw by.Wrong($"names {iname}, which is no unit");

    private static string JobSetId(Sheet.Row unit, string job) => $"JS_{unit["id"]}_{job}";

    /// <summary>The first job is there from the start, the second asks for some practice in it, and the last for awakenings.</summary>
    private static IEnumerable<JSON_JobSetParam> JobSets(Sheet.Row unit)
    {
        // The place in the list decides the terms: of jobs A, B and C, A is open at once, B wants
        // A at level 3, and C gets an lplus of 5. A fourth would have no terms.
        string[] own = unit.List("jobs");
        for (int i = 0; i < own.Length; i++)
        {
            yield return new JSON_JobSetParam
            {
                iname = JobSetId(unit, own[i]),
                job = "JB_" + own[i],
                ljob1 = i == 1 ? "JB_" + own[0] : "",
                llv1 = i == 1 ? 3 : 0,
                lplus = i == 2 ? 5 : 0,
                joblv_opened = i == 0 ? 1 : 0,
            };
        }
    }

    /// <summary>
    /// "Belgard" stands at index 1 and gives 2. A name that Places lacks gives -1 and throws.
    /// </summary>
    private static int PlaceOf(Sheet.Row row, string place) => Array.IndexOf(Places, place) is >= 0 and var index ? index + 1 : throw row.Wrong("comes from nowhere");

    private string Leader(Sheet.Row row, string whom, string effect, string iname, string name)
    {
        // The skill that Passive makes must be the last in the list when it returns, as the next
        // line picks it up from there.
        Passive(iname, [effect], row, flat: false);
        var skill = skills[^1];
        skill.name = name;
        skill.expr = $"{Capital(whom)} allies: {StatusName(effect[..effect.IndexOf('+')])} {effect[effect.IndexOf('+')..]}%.";
        skill.target = (int)ESkillTarget.SelfSide;
        Say<SkillParam>(iname, skill.name, skill.expr);

        // Elements are a row of digits, the last of which is fire.
        if (whom != "all") buffs[skill.t_buff].elem = (int)Math.Pow(10, (int)Enum.Parse<EElement>(whom, true) - 1);
        return iname;
    }

    /// <summary>Changes of statuses in words, such as "attack +8%, jump +1".</summary>
    /// <param name="growth">How many times as much it is in the end, which then stands behind it: "attack +8–12%".</param>
    private static string Gives(IEnumerable<string> effects, bool flat = false, double growth = 1)
    {
        string[] words = [.. effects], manners = [.. words.Where(Manners.ContainsKey).Select(static word => " " + Manners[word].Says)];
        // A caret means growth by steps: "atk+20^5" is told as "attack +5%, up to 20%". Only the
        // first such word gives a limit.
        string? most = words.Where(static word => word.Contains('^')).Select(static word => $", up to {word[word.IndexOf('+')..word.IndexOf('^')]}%").FirstOrDefault();
        return string.Join(", ", words.Except(Manners.Keys).Select(Step).Select(effect =>
        {
            int sign = effect.IndexOfAny(['+', '-']);
            // Move and jump don't grow. Other values are cut to whole numbers: 8 at a growth of
            // 1.5 ends at 12, while 1 stays at 1 and shows no range.
            int first = int.Parse(effect[sign..]), last = effect[..sign] is "mov" or "jmp" ? first : (int)(first * growth);
            string end = last == first ? "" : $"–{last}";
            return $"{StatusName(effect[..sign])} {effect[sign..].Replace('-', '−')}{end}{(flat || effect[..sign] is "mov" or "jmp" or "avoid" or "price" ? "" : "%")}";
        })) + string.Concat(manners) + most;

        // What grows begins with one step.
        static string Step(string effect) => effect.Split('^') is [var whole, var step] ? whole[..(whole.IndexOf('+') + 1)] + step : effect;
    }

    /// <summary>The fact first, then what people say about it.</summary>
    private static string FactFirst(string fact, string about) => fact.Length == 0 ? about : $"{Capital(fact)}. {about}";

    /// <summary>
    /// Needs at least one character, which is why FactFirst tests for an empty fact first.
    /// </summary>
    private static string Capital(string words) => char.ToUpperInvariant(words[0]) + words[1..];

    private static string StatusName(string status) => status switch
    {
        "hp" => "HP",
        "mp" => "jewels",
        "atk" => "attack",
        "def" => "defence",
        "mag" => "magic",
        "mnd" => "mind",
        "dex" => "dexterity",
        "spd" => "speed",
        "cri" => "critical",
        "luk" => "luck",
        "avoid" => "evasion",
        "mov" => "move",
        "jmp" => "jump",
        "guts" => "chance to hang on",
        "price" => "jewels for each skill",
        "calm" => "resistance to all ailments",
        "night" => "all attacks", // of a dark unit, whatever they are made of
        "cuts" => "cut resistance",
        "tile" => "damage to living tiles",
        "fire" or "water" or "wind" or "thunder" or "shine" or "dark" => "resistance to " + status,
        _ => status,
    };

    private JSON_UnitParam Monster(Sheet.Row row)
    {
        var unit = Fighter(row);
        unit.ai = row["ai"];
        unit.mdl = unit.img = unit.vce = Body(row);
        // Has to follow the line above, which would set the voice again.
        if (Silent.Contains(row["tags"])) unit.vce = "";
        unit.tag = row["tags"];
        unit.sw = unit.sh = unit.sd = row.Int("size"); // without a height, arrows would fly over it
        (unit.rare, unit.raremax, unit.notsmn) = (4, 4, 1);
        unit.dskl = attacks[row["id"]];
        // The underscore at the end keeps a monster WOLF from taking the abilities of WOLFHOUND.
        unit.dabi = [.. abilities.Where(ability => ability.iname.StartsWith($"AB_{row["id"]}_")).Select(static ability => ability.iname)];
        unit.role = (int)row.Enum<RoleTypes>("role");
        unit.jt = (int)JobTypes.Attacker;
        unit.mov = row.Int("mov");
        unit.jmp = row.Int("jmp");
        unit.inimp = -50;
        return unit;
    }

    /// <summary>The files that a monster is made of.</summary>
    public static string Body(Sheet.Row monster) => (monster.Find("body") ?? monster["id"]).ToLowerInvariant();

    private static JSON_UnitParam Fighter(Sheet.Row row)
    {
        string id = row["id"], file = id.ToLowerInvariant();
        var unit = new JSON_UnitParam
        {
            iname = "UN_V2_" + id,
            name = row["name"],
            mdl = file,
            img = file,
            vce = file,
            grow = "STEADY",
            type = (int)EUnitType.Unit,
            elem = (int)row.Enum<EElement>("element"),
            sw = 1,
            sh = 1,
            mp = 100,
            mmp = 100,
            cri = 10,
            mcri = 60,
            height = 170,
            weight = 60,
        };
        // The row's numbers are percent of the usual: hp 110 gives 176 at the first level and 2024
        // at the last. Division cuts off the rest, so atk 105 starts at 44.
        foreach (var (status, first, last) in Usual)
        {
            Set(status, first * row.Int(status) / 100);
            Set("m" + status, last * row.Int(status) / 100);
        }
        // Without a row in Natures, a fighter keeps the defaults of all these fields.
        foreach (var nature in Sheet.Read("Natures").Rows.Where(nature => nature["id"] == id))
        {
            // "poison=50" sets both rpo and mrpo, so the first and last levels withstand the same.
            // A word that Withstood lacks throws.
            foreach (string[] part in nature.List("withstands").Select(static word => word.Split('=')))
                foreach (string prefix in new[] { "r", "mr" }) Set(prefix + Withstood[part[0]], int.Parse(part[1]));
            foreach (string what in nature.List("stays")) Set(Unmoved[what], 1);
        }
        return unit;

        // Finds public fields by name, so names built from Usual, Withstood and Unmoved must match
        // JSON_UnitParam exactly; one that doesn't ends in a null reference.
        void Set(string field, int value) => typeof(JSON_UnitParam).GetField(field)!.SetValue(unit, value);
    }
}
