namespace Content.Tables;

// What maps hold besides those who fight: things, traps and weather; and the shapes that skills give.
public sealed partial class World
{
    public const string Chest = "CHEST", Gem = "GEM", Crate = "CRATE";

    // In ticks of the battle's clock; a unit's turn comes about every tenth.
    private const int ShortestWeather = 25, LongestWeather = 35, Endless = 999;

    // Whole, and broken.
    private const int LooksOfThings = 2;

    private readonly List<JSON_DynamicTransformUnitParam> shapes = [];

    public static string[] FieldOf(string quest, string column) => Sheet.Read("Furnishings").Rows.Find(row => row["quest"] == quest)?.List(column) ?? [];

    private void AddFurnishings()
    {
        Master.Unit = [.. Master.Unit, Thing(Chest, "Chest", "treasure", EUnitType.Treasure), Thing(Gem, "Jewel", "gem", EUnitType.Gem),
            Thing(Crate, "Crate", "crate", EUnitType.BreakObj), Thing("WALL", "Low Wall", "wall", EUnitType.BreakObj)];
        Master.Trick = [.. Sheet.Read("Traps").Rows.Select(Trap)];
        Master.Weather = [.. Sheet.Read("Weathers").Rows.Select(Weather)];
        Master.DynamicTransformUnit = [.. shapes];
        Quests.WeatherSet = [.. Quests.quests.Where(static quest => FieldOf(quest.iname, "weather").Length > 0).Select(Sky)];
    }

    private JSON_UnitParam Thing(string id, string name, string file, EUnitType type)
    {
        Say<UnitParam>("UN_V2_" + id, name);
        return new() { iname = "UN_V2_" + id, name = name, mdl = file, img = file, grow = "STEADY", type = (int)type, sw = 1, sh = 1, hp = 60, mhp = 600, notsmn = 1, search = type == EUnitType.BreakObj ? LooksOfThings : 0 };
    }

    private JSON_TrickParam Trap(Sheet.Row row)
    {
        string iname = "TR_" + row["id"], look = row["id"].ToLowerInvariant();
        int health = row.Int("health");
        Say<TrickParam>(iname, row["name"], row["about"]);
        var trap = new JSON_TrickParam
        {
            iname = iname, name = row["name"], expr = row["about"],
            dmg_type = (int)(health < 0 ? eTrickDamageType.DAMAGE : eTrickDamageType.HEAL), dmg_val = Math.Abs(health), calc = (int)SkillParamCalcTypes.Scale,
            target = (int)ESkillTarget.UnitAll, eff_target = (int)ESkillTarget.UnitAll, visual = (int)eTrickVisualType.ALL,
            marker = look, effect = look,
        };
        var statuses = new List<string>();
        foreach (string effect in row.List("effects"))
        {
            if (effect == "once") trap.count = 1;
            else if (effect == "wide") (trap.eff_shape, trap.eff_scope, trap.eff_height) = ((int)ESelectType.Diamond, 1, 2);
            else if (effect == "unseen") trap.visual = (int)eTrickVisualType.PLAYER;
            else if (effect == "firm") trap.is_no_ow = 1;
            else if (effect.StartsWith("lasts=")) trap.clock = int.Parse(effect[6..]);
            else if (effect.StartsWith("push+")) (trap.kb_rate, trap.kb_val) = (100, int.Parse(effect[5..]));
            else if (effect.Split(':') is [var ailment, var chance]) trap.cond = Ailment(ailment, int.Parse(chance), row);
            else statuses.Add(effect);
        }
        trap.buff = statuses.Count > 0 ? Buff("BF_" + iname, statuses, row, growth: 1) : "";
        return trap;
    }

    private JSON_WeatherParam Weather(Sheet.Row row)
    {
        string iname = "WE_" + row["id"], look = row["id"].ToLowerInvariant();
        Say<WeatherParam>(iname, row["name"], row["about"]);
        int[] element = [(int)row.Enum<EElement>("element")];
        JSON_WeatherDetailParam[] everybody = row.List("lasting") is { Length: > 0 } lasting ? [new() { buff_ids = [Buff("BF_LASTING_" + iname, lasting, row, growth: 1)] }] : [];
        JSON_WeatherDetailParam[] hits = row.Find("hits") switch
        {
            "sure" => [new() { fhit = 1, target = (int)EWeatherTarget.SelfSide, atk_elems = element }],
            "unsure" => [new() { fhit_del = 1 }],
            null => [],
            _ => throw row.Wrong("makes hits neither sure nor unsure"),
        };
        var struck = row.List("ailment").Select(word => word.Split(':')).Select(parts => Ailment(parts[0], int.Parse(parts[1]), row));
        var some = row.List("some").Select(word => word.Split('=')).Select(parts => new JSON_WeatherDetailParam
        {
            custom_target_inames = ["CT_" + parts[0]], buff_ids = [Buff($"BF_{parts[0]}_{iname}", [parts[1]], row, growth: 1)],
        });
        return new()
        {
            iname = iname, name = row["name"], expr = row["about"], icon = "sign_" + look, effect = look,
            ch_cl = row.Int("called", Endless), is_dead_del = 1, is_not_overwrite = row.Find("stays") is null ? 0 : 1,
            details = [new() { buff_ids = [Buff("BF_" + iname, row.List("effects"), row, growth: 1)], cond_ids = [.. struck], atk_elems = element }, .. hits, .. everybody, .. some],
        };
    }

    private JSON_WeatherSetParam Sky(JSON_QuestParam quest)
    {
        string[] weathers = [.. FieldOf(quest.iname, "weather").Select(static id => "WE_" + id)];
        int[] rates = [.. weathers.Select(_ => 100 / weathers.Length)];
        var sky = new JSON_WeatherSetParam { iname = quest.wth_set_id = "WS_" + quest.iname, st_wth = weathers, st_rate = rates };
        sky.name = string.Join(" and ", weathers.Select(iname => Array.Find(Master.Weather, weather => weather.iname == iname)!.name));
        if (weathers.Length > 1) (sky.ch_wth, sky.ch_rate, sky.ch_cl_min, sky.ch_cl_max) = (weathers, rates, ShortestWeather, LongestWeather);
        Say<WeatherSetParam>(sky.iname, sky.name);
        return sky;
    }

    private void Shift(JSON_SkillParam skill, string monster, int turns)
    {
        const int HundredthsOfChange = 20; // whatever its key says, the game counts these in hundredths of a second
        (skill.eff_type, skill.dtu_id) = ((int)SkillEffectTypes.DynamicTransformUnit, skill.iname.Replace("SK_", "DT_"));
        Say<DynamicTransformUnitParam>(skill.dtu_id, skill.name);
        shapes.Add(new() { iname = skill.dtu_id, name = skill.name, tr_unit_id = "UN_V2_" + monster, turn = Counted(turns), ct_eff = "Effects/summon", ct_dis_ms = HundredthsOfChange });
    }
}
