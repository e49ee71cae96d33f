using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Card = VIDA.ReqTrophyStarMissionGetReward.Response.JSON_StarMissionConceptCard;
using Kind = VIDA.TrophyStarMissionParam.eStarMissionType;
using Stars = VIDA.ReqTrophyStarMission.StarMission;
using Thing = VIDA.TrophyStarMissionRewardParam;

namespace Server.Features;

/// <summary>Missions pay stars, which open the treasures of the day and of the week.</summary>
internal static partial class Missions
{
    [Answers("trophy/star_mission")]
    public static object StarProgress(Call call) =>
        new ReqTrophyStarMission.Response { star_mission = Call.Need(StarsOf(call), EErrCode.TrophyStarMission_OutOfPeriod) };

    [Answers("trophy/star_mission/add_reward")]
    public static object OpenTreasure(Call call)
    {
        var asked = call.Read<ReqTrophyStarMissionGetReward.RequestParam>();
        var track = Call.Need(Tables.World.Find<JSON_TrophyStarMissionParam>(asked.iname), EErrCode.TrophyStarMission_OutOfPeriod);
        var held = Call.Need(StarsOn(call, (Kind)track.type), EErrCode.TrophyStarMission_OutOfPeriod);
        Call.Check(asked.ymd <= held.ymd, EErrCode.TrophyStarMission_Future);
        Call.Check(asked.ymd == held.ymd && asked.iname == held.iname, EErrCode.TrophyStarMission_OutOfPeriod);
        var treasure = Call.Need(track.stars?.ElementAtOrDefault(asked.idx), EErrCode.TrophyStarMission_NotAchieved);
        Call.Check(held.rewards[asked.idx] == 0, EErrCode.TrophyStarMission_AlreadyReceived);
        Call.Check(held.star_num >= treasure.require_star, EErrCode.TrophyStarMission_NotAchieved);

        call.Player.Stars.Add(held).rewards[asked.idx] = 1;
        var cards = new List<Card>();
        foreach (var thing in Tables.World.Find<JSON_TrophyStarMissionRewardParam>(treasure.reward_id)?.rewards ?? [])
        {
            switch (thing.item_type)
            {
                case Thing.Item: call.Grant(new Json_Gift { iname = thing.item_iname, num = thing.item_num }); break;
                case Thing.Gold: call.Grant(RewardType.Gold, thing.item_iname, thing.item_num); break;
                case Thing.Coin: call.Grant(RewardType.Coin, thing.item_iname, thing.item_num); break;
                case Thing.Artifact: call.Grant(RewardType.Artifact, thing.item_iname, thing.item_num); break;
                case Thing.Card:
                    var card = Cards.Win(call, thing.item_iname, thing.item_num);
                    cards.Add(new() { iname = thing.item_iname, num = thing.item_num, get_unit = card?.get_unit ?? "", is_mail = card is null ? 1 : 0 });
                    break;
            }
        }
        return new ReqTrophyStarMissionGetReward.Response { star_mission = StarsOf(call)!, cards = [.. cards] };
    }

    /// <summary>Treasures that were earned and not opened while their day or week lasted.</summary>
    [Owes("TREASURES")]
    public static IEnumerable<Json_Gift> CloseTreasures(Call call)
    {
        List<Json_Gift> owed = [];
        foreach (var (track, i, reward) in TreasuresLeft(call).ToArray())
        {
            call.Player.Stars.Change(track)!.rewards[i] = 1;
            owed.AddRange((Tables.World.Find<JSON_TrophyStarMissionRewardParam>(reward)?.rewards ?? [])
                .Select(static thing => Store.GiftOf(thing.item_iname, thing.item_num, thing.item_type == Thing.Gold, thing.item_type == Thing.Coin)));
        }
        return owed;
    }

    private static IEnumerable<(string Track, int Index, string Reward)> TreasuresLeft(Call call) =>
        from held in call.Player.Stars.All
        let track = Tables.World.Find<JSON_TrophyStarMissionParam>(held.iname)
        where track is not null && (StarsOn(call, (Kind)track.type) is not { } now || (now.iname, now.ymd) != (held.iname, held.ymd))
        from treasure in (track.stars ?? []).Index()
        where held.star_num >= treasure.Item.require_star && held.rewards?.ElementAtOrDefault(treasure.Index) == 0
        select (held.iname, treasure.Index, treasure.Item.reward_id);

    private static Stars? StarsOf(Call call) =>
        StarsOn(call, Kind.DAILY) is { } daily && StarsOn(call, Kind.WEEKLY) is { } weekly ? new() { daily = daily, weekly = weekly } : null;

    /// <summary>
    /// Stars that were earned on a day that is over still count for its week, or for the new one if they are collected on its first day. Those of a
    /// letter don't, since it is written before the old week's treasures are paid, whose place they would take.
    /// </summary>
    private static void AddStars(Call call, int stars, DateTime earned)
    {
        int day = earned.ToYMD();
        foreach (var kind in Enum.GetValues<Kind>())
            if (StarsOn(call, kind) is { } held && (day >= held.ymd || kind == Kind.WEEKLY && day == Yesterday(call))) call.Player.Stars.Add(held).star_num += stars;
    }

    /// <summary>What the player has on the track that runs now. A week begins on Monday.</summary>
    private static Stars.Info? StarsOn(Call call, Kind kind)
    {
        var today = call.Date.Date;
        var track = Array.Find(Tables.World.Master.TrophyStarMission ?? [], row =>
        {
            var known = new TrophyStarMissionParam();
            known.Deserialize(row);
            return known.Type == kind && known.BeginAt <= today && today <= known.EndAt;
        });
        if (track is null) return null;
        int first = (kind == Kind.DAILY ? today : today.AddDays(-(((int)today.DayOfWeek + 6) % 7))).ToYMD();
        var held = call.Player.Stars.Find(track.iname) is { } kept && kept.ymd == first ? kept : new() { iname = track.iname, ymd = first };
        Array.Resize(ref held.rewards, track.stars?.Length ?? 0);
        return held;
    }
}
