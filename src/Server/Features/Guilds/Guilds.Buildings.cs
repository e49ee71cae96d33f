using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// What members give to the guild's buildings, and what those bring.
internal static partial class Guilds
{
    private const GuildFacilityParam.eFacilityType Yard = GuildFacilityParam.eFacilityType.BASE_CAMP;

    /// <summary>The level of a building. That of the yard is the guild's.</summary>
    public static int LevelOf(Guild guild, GuildFacilityParam.eFacilityType type = Yard) =>
        GuildFacilityData.LevelAt(CostsOf(type), guild.Points.GetValueOrDefault(Building(type).iname)).Level;

    /// <summary>All that a building brings at its level.</summary>
    public static GuildFacilityEffectParam EffectOf(Guild guild, GuildFacilityParam.eFacilityType type = Yard)
    {
        var building = new GuildFacilityParam();
        building.Deserialize(Building(type));
        return building.GetEffect(LevelOf(guild, type), Rules.guild_member_max, Rules.guild_submaster_max);
    }

    public static JSON_GuildFacilityData[] Buildings(Call call, Guild guild) =>
    [
        .. World.GuildFacility.Select(building => new JSON_GuildFacilityData
        {
            gid = guild.Id, facility_iname = building.iname, exp = guild.Points.GetValueOrDefault(building.iname),
            level = LevelOf(guild, (GuildFacilityParam.eFacilityType)building.type),
            invest_point = call.Player.InGuild.Now is var notes && notes.InvestedDay == call.Today ? notes.Invested.GetValueOrDefault(building.iname) : 0,
        }),
    ];

    /// <summary>The last item may be worth more than the day or the building has room for; the rest of it is lost.</summary>
    [Answers("guild/facility/invest")]
    public static object Invest(Call call)
    {
        var guild = Own(call);
        var gift = call.Read<Investment>();
        var building = Call.Need(Tables.World.Find<JSON_GuildFacilityParam>(gift.facility_iname), EErrCode.IllegalParam);
        Call.Check(guild.Founder == call.Player.Id || call.Now >= call.Player.Membership.Now.joined_at + Rules.guild_invest_cooltime, EErrCode.Guild_InvestCoolTime);
        var notes = call.Player.InGuild.Change();
        if (notes.InvestedDay != call.Today) (notes.InvestedDay, notes.Invested) = (call.Today, []);
        long left = building.day_limit - notes.Invested.GetValueOrDefault(building.iname);
        Call.Check(left > 0 && RoomIn(guild, building) > 0, EErrCode.Guild_InvestLimitOneDay);

        bool takesGold = building.enhance == (int)GuildFacilityParam.eEnhanceType.GOLD;
        long given = takesGold ? TakeGold(call, gift.gold, building, Math.Min(left, RoomIn(guild, building) * building.increment)) : TakeItems(call, gift.mats ?? []);
        Call.Check(given > 0, EErrCode.IllegalParam);
        given = Math.Min(given, left);
        notes.Invested[building.iname] = notes.Invested.GetValueOrDefault(building.iname) + (int)given;
        Build(guild, building, takesGold ? given / building.increment : given);
        return new FlowNode_ReqGuildFacilityEnhance.Json_ResGuildFacilityEnhance
        {
            player = call.Player.Data.Now, guild = Whole(call, guild), player_guild = call.Player.Membership.Now, applied_member = ApplicantsOf(call, guild),
        };
    }

    private static long TakeGold(Call call, long gold, JSON_GuildFacilityParam building, long most)
    {
        Call.Check(gold <= most, EErrCode.Guild_InvestLimitOneDay);
        Call.Check(gold > 0 && gold % building.increment == 0, EErrCode.IllegalParam);
        call.SpendGold((int)gold, EErrCode.Guild_PayerCoinShort);
        return gold;
    }

    private static long TakeItems(Call call, Material[] materials) => materials.Sum(material =>
    {
        var item = Call.Need(Tables.World.Find<JSON_ItemParam>(material?.iname), EErrCode.IllegalParam);
        Call.Check(item is { facilitypt: > 0, is_valuables: 0 }, EErrCode.IllegalParam);
        call.SpendItem(item.iname, material!.num, EErrCode.IllegalParam);
        return (long)item.facilitypt * material.num;
    });

    private static void Build(Guild guild, JSON_GuildFacilityParam building, long points) =>
        guild.Points[building.iname] = guild.Points.GetValueOrDefault(building.iname) + Math.Min(points, RoomIn(guild, building));

    private static long RoomIn(Guild guild, JSON_GuildFacilityParam building) =>
        CostsOf((GuildFacilityParam.eFacilityType)building.type).Sum() - guild.Points.GetValueOrDefault(building.iname);

    private static JSON_GuildFacilityParam Building(GuildFacilityParam.eFacilityType type) => World.GuildFacility.First(building => building.type == (int)type);

    private static long[] CostsOf(GuildFacilityParam.eFacilityType type) =>
        GuildFacilityData.UpToTheTop(World.GuildFacilityLvTbl.Select(row => type == Yard ? row.base_camp : row.guild_shop));

    private sealed record Investment(string? facility_iname, Material[]? mats, long gold);

    private sealed record Material(string? iname, int num);
}
