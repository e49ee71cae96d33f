/*
 * Checks that a suspended battle comes back whole. Read plays the scenario for one turn and
 * returns what BattleSuspend wrote; Fill then alters that data in place through reflection, with
 * Another choosing each value. A second Read starts the same scenario, loads the altered data and
 * saves again. Flat turns both results into pairs of path and value, and a path counts as lost
 * when none of its telling values returns. The scenario, the Names table and the unit indexes in
 * the test depend on one another, so they have to change together.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace VIDA.Tests;

/// <summary>
/// All that a battle writes down when it is put away, it takes back. Each field gets another value than it has, so one that comes later is tried by
/// itself.
/// </summary>
public sealed class PutAwayTests : GameTest
{
    /// <summary>
    /// The order of the units matters: b, a, c, d become AllUnits 0 to 3, and Read takes a and c by
    /// index. The skills and records named here are also what the Names table points to, so
    /// renaming one means renaming it there too.
    /// </summary>
    private const string Battle = """
        cond VENOM conds=Poison t=5
        buff WEAK Atk-50% Resist_Fast+10 turn=9 timing=ActionEnd
        buff LAZY Spd-10% turn=9 cond=Dying
        cover NEAR
        mirror GLASS manipulate=Reflection
        pierce STONE
        revival AGAIN
        form WOLF tr_unit_id=d
        trap SPIKES dmg_type=DAMAGE dmg_val=25
        weapon BELL
        weather RAIN
        weather SUN
        sky st_wth=RAIN st_rate=100
        skill BITE eff_type=FailCondition t_cond=VENOM
        skill STEAL eff_type=Debuff t_buff=WEAK s_buff=LAZY aag=Absorb count=5
        skill PHOENIX type=Passive timing=Passive eff_type=Buff target=Self revival_iname=AGAIN count=1
        skill GUARD eff_type=Protect target=SelfSideNotSelf protect_iname=NEAR
        happens ev_type=UNIT_KILL st_tag=d type=DeadUnit ct_tag=c count=1
        lay SPIKES 7,4
        party b 0,0 hp=900 skills=BITE
        party a 1,0 hp=900 spd=200 skills=BITE,STEAL,PHOENIX,GUARD off=BITE
        foe c 2,0 hp=900
        foe d 7,0 hp=900 entries.type=DeadEnemy entries.unit=c
        """;

    /// <summary>
    /// Values as JSON writes them that prove nothing when they return, since a field that was never
    /// restored would show them as well. A path needs at least one other value to pass.
    /// </summary>
    private static readonly string[] Nothing = ["0", "-1", "false", "\"\""];

    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true };

    /// <summary>Which battle it is, whose values they are, and what a skill says of its buffs.</summary>
    private static readonly string[] Kept =
    [
        "ivl", "hdr", "nam", "map", "bfl.sid", "bfl.stg", "bfl.bid", "bfl.uni", "bfl.cui", "bfl.tim", "bfl.ipa", "bfl.ucd", "bfl.btp", "bfl.vtp", "bfl.ctp", "bfl.bss", "bfl.lad",
    ];

    /// <summary>What tells the battle apart, what is worked out again or comes back by itself, and what the story takes up once it is loaded.</summary>
    private static readonly string[] Elsewhere = [".hdr.", ".var.map", ".uil.ajw", ".uil.bfl.ipa", ".trl.val", ".var.ssl."];

    /// <summary>
    /// Integers that are flipped between 0 and 1. The general rule for numbers would turn 0 or 1
    /// into 2.
    /// </summary>
    private static readonly string[] YesOrNo = ["cgm", "etr", "val", "irs", "iif", "cmp"];

    /// <summary>Names that mean something. A field's list stands before it.</summary>
    private static readonly Dictionary<string, string> Names = new()
    {
        ["uil.csi"] = "BITE", ["uil.did"] = "WOLF", ["hpi"] = "BITE", ["sul.sid"] = "STEAL", ["shl.inm"] = "BITE", ["revivals.iname"] = "PHOENIX",
        ["protects.skillIname"] = "GUARD", ["guards.skillIname"] = "GUARD", ["manipulates.skillIname"] = "GLASS", ["manipulateBreaks.iname"] = "STONE",
        ["acd.fid"] = "AB_a", ["acd.tid"] = "AB_b", ["aal.aid"] = "AB_b", ["cdl.sid"] = "BITE", ["cdl.cid"] = "VENOM",
        ["cdl.cnd"] = "Rage", ["cdl.cdt"] = "FailCondition",
        ["wti.wid"] = "RAIN", ["rwi.wid"] = "SUN", ["trl.tid"] = "SPIKES",
    };

    /// <summary>
    /// A path is judged over all units together, not unit by unit: a value that comes back at
    /// another unit still counts.
    /// </summary>
    [Fact]
    public void All_that_is_written_is_taken_back()
    {
        var world = new ScenarioWorld();
        var scenario = new Scenario(Battle, world);
        world.Load();
        // The id 2 is also the number that Another puts in place of 0 or 1, so an id filled in
        // that way matches this artifact.
        GameManager.Instance.Player.Deserialize([new Json_Artifact { iid = 2, iname = "BELL" }]);
        Directory.CreateDirectory(Paths.Persistent);
        var scene = new GameObject("Scene").Add<SceneBattle>();
        var written = Read(scene, scenario, null);
        Fill(written, "", 0);
        // Runs after Fill, which leaves at least one entry in each cdl list and gives each of them
        // the same condition from Names. The indexes are b and a.
        foreach (var (unit, condition) in new[] { (0, EUnitCondition.DeathSentence), (1, EUnitCondition.Rage) }) // else nobody counts down or is furious
            (written.uil[unit].cdl[0].cnd, written.uil[unit].cdl[0].ucd) = (condition, ESkillCondition.None);
        var taken = Read(scene, scenario, written);
        Objects.DestroyNow(scene.GameObject);

        // Some things only some units can have.
        var back = Flat(taken).ToLookup(static entry => entry.Key, static entry => entry.Value);
        // A path is lost unless one written value is outside Nothing and stands under the same
        // path in the second save. With 4 and 0 written, only the return of 4 saves it; with 0 and
        // false alone it is reported whatever comes back. A path missing from the second save
        // yields an empty lookup, so the message ends after "became".
        string[] lost =
        [
            .. Flat(written).GroupBy(static entry => entry.Key)
                .Where(group => !Elsewhere.Any(group.Key.StartsWith) && !group.Any(entry => !Nothing.Contains(entry.Value) && back[group.Key].Contains(entry.Value)))
                .Select(group => $"{group.Key}: {string.Join(' ', group.Select(static entry => entry.Value))} became {string.Join(' ', back[group.Key])}"),
        ];
        Assert.True(lost.Length == 0, string.Join('\n', lost));
    }

    /// <summary>What the battle writes in its first turn, or right after it has taken up another state.</summary>
    private static BattleSuspend.Data Read(SceneBattle scene, Scenario scenario, BattleSuspend.Data? takesUp)
    {
        string file = BattleSuspend.mSuspendFileName;
        // Disposed when Read returns, so the first battle is over before the second one starts
        // from the same scenario.
        using var run = new BattleRun(scenario.Start());
        scene.Battle = run.Battle;
        run.Battle.AllUnits[^1].SetBossMaxHP(900);
        if (takesUp is null)
        {
            run.Advance();
            var (a, c) = (run.Battle.AllUnits[1], run.Battle.AllUnits[2]);
            // The turn belongs to a, whose speed of 200 is set in the scenario. STEAL is aimed at
            // the cell of c, so the save is made after a skill has been used and not from an
            // untouched battle.
            Assert.True(run.Battle.UseSkill(a, c.x, c.y, a.GetSkillData("STEAL")!, false));
        }
        else
        {
            // Goes through the same encryption and the same file that SaveData uses, so
            // LoadSuspendData meets the altered state as an ordinary save. The final SaveData then
            // overwrites it.
            File.WriteAllBytes(file, MyEncrypt.Encrypt(JsonSerializer.SerializeToUtf8Bytes(takesUp, Format))!);
            GlobalVars.BtlIDStatus.Set(true);
            Assert.True(run.Battle.LoadSuspendData());
        }
        Assert.True(BattleSuspend.SaveData());
        return JsonSerializer.Deserialize<BattleSuspend.Data>(MyEncrypt.Decrypt(0, File.ReadAllBytes(file))!, Format)!;
    }

    /// <summary>
    /// Changes the object itself. A field is skipped if Kept has its bare name, at whatever depth,
    /// or its name behind that of the field holding it: "hdr" matches everywhere, "bfl.sid" only
    /// within bfl.
    /// </summary>
    private static void Fill(object part, string of, int depth)
    {
        foreach (var field in part.GetType().GetFields())
            if (!Kept.Contains(field.Name) && !Kept.Contains($"{of}.{field.Name}")) field.SetValue(part, Another(of, field.Name, field.GetValue(part), field.FieldType, depth));
    }

    /// <summary>
    /// Picks a value that differs from the present one where it can; strings that are already
    /// filled stay, since they may name a record. An object field must not be null, because Fill
    /// asks it for its type.
    /// </summary>
    private static object? Another(string of, string name, object? value, Type type, int depth)
    {
        // The longer name goes first, so that "cdl.sid" gives BITE and "sul.sid" gives STEAL
        // although both fields are called sid.
        string? known = Names.GetValueOrDefault($"{of}.{name}") ?? Names.GetValueOrDefault(name);
        if (type == typeof(string)) return string.IsNullOrEmpty((string?)value) ? known ?? name : value;
        if (type == typeof(bool)) return !(bool)value!;
        if (type.IsEnum && known is not null) return Enum.Parse(type, known);
        // Takes the next value of the enum and wraps from the last to the first.
        if (type.IsEnum) return Enum.GetValues(type) is var all ? all.GetValue((Array.IndexOf(all, value) + 1) % all.Length) : null;
        if (YesOrNo.Contains(name) && value is int yes) return 1 - yes;
        // Gives 4 for 5, 1 for 2, and 2 for 1, 0 or -1. The result is at least 1, so it is never
        // one of the values in Nothing.
        if (type.IsPrimitive) return Convert.ChangeType(Convert.ToInt64(value) is > 1 and var number ? number - 1 : 2, type);
        if (value is not IList list)
        {
            Fill(value!, name, depth + 1);
            return value;
        }
        if (depth == 3) return value; // weathers that wait have none waiting behind them
        var element = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        // An empty list gets one fresh element, as there would otherwise be no path to compare.
        // Its type therefore needs a constructor without parameters, unless it is a string.
        var old = list.Count > 0 ? list.Cast<object>() : [element == typeof(string) ? "" : Activator.CreateInstance(element)!];
        object?[] filled = [.. old.Select(entry => Another(of, name, entry, element, depth))];
        // An array has a fixed length and is filled by index; a list starts empty and grows by
        // Add.
        var result = type.IsArray ? Array.CreateInstance(element, filled.Length) : (IList)Activator.CreateInstance(type)!;
        for (int i = 0; i < filled.Length; i++)
        {
            if (type.IsArray) result[i] = filled[i];
            else result.Add(filled[i]);
        }
        return result;
    }

    /// <summary>All values with the way to them, which is the same for all units.</summary>
    private static IEnumerable<KeyValuePair<string, string>> Flat(BattleSuspend.Data data) => Flat("", JsonSerializer.SerializeToNode(data, Format));

    /// <summary>
    /// List entries add nothing to the path, so entries of all units fall under one key such as
    /// ".uil.cdl.cnd". An empty list yields no pair at all, and null yields an empty text.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, string>> Flat(string way, JsonNode? node) => node switch
    {
        JsonObject parts => parts.SelectMany(part => Flat($"{way}.{part.Key}", part.Value)),
        JsonArray list => list.SelectMany(entry => Flat(way, entry)),
        _ => [new(way, node?.ToJsonString() ?? "")],
    };
}
