using static VIDA.GuildFacilityParam;

namespace VIDA;

/// <summary>A building of a guild, and the arithmetic of its levels.</summary>
public class GuildFacilityData
{
    public const string IMAGE_SHEET = "GuildFacilityImage/GuildFacilities";

    public long Gid { get; private set; }
    public string Iname { get; private set; }

    /// <summary>Points since level 1.</summary>
    public long Exp { get; private set; }
    public int Level { get; private set; }

    /// <summary>What the player has given today: gold or points, as the building takes it.</summary>
    public int InvestPoint { get; private set; }
    public GuildFacilityParam? Param { get; private set; }

    public bool Deserialize(JSON_GuildFacilityData json)
    {
        Gid = json.gid;
        Iname = json.facility_iname;
        Exp = json.exp;
        Level = json.level;
        InvestPoint = json.invest_point;
        Param = GameManager.Instance.MasterParam.GetGuildFacility(Iname);
        return true;
    }

    public GuildFacilityEffectParam GetEffect() => Param!.GetEffect(Level);

    public static int GetLevelMax(eFacilityType type) => UpToTheTop(CostsOf(type)).Length;

    public static long GetNeedExp(int from_lv, int to_lv, eFacilityType type) => CostsOf(type).Take(to_lv).Skip(from_lv).Sum();

    public static void SimlateEnhance(GuildFacilityData facility, long add_exp, out int new_level, out long rest_next_exp) =>
        (new_level, rest_next_exp) = LevelAt(UpToTheTop(CostsOf(facility.Param?.type ?? eFacilityType.NONE)), facility.Exp + add_exp);

    /// <summary>The costs of the levels that there are. The first, from level 0, is free; the next free one ends them.</summary>
    public static long[] UpToTheTop(IEnumerable<long> costs) => [.. costs.TakeWhile(static (cost, level) => level == 0 || cost > 0)];

    /// <summary>The level that so many points reach, and how many more the next one takes.</summary>
    public static (int Level, long Missing) LevelAt(long[] costs, long points)
    {
        for (int level = 0; level < costs.Length; level++)
            if ((points -= costs[level]) < 0) return (level, -points);
        return (costs.Length, 0);
    }

    private static IEnumerable<long> CostsOf(eFacilityType type) => type is eFacilityType.BASE_CAMP or eFacilityType.GUILD_SHOP
        ? (GameManager.Instance.MasterParam.GetGuildFacilityLevelTable() ?? []).Select(row => type == eFacilityType.BASE_CAMP ? row.base_camp : row.guild_shop)
        : [];
}
