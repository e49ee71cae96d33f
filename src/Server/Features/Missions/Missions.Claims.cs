using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Rewards of missions. Each is paid once; if one of several can't be, none is.</summary>
internal static partial class Missions
{
    /// <summary>Both a report and a claim: entries that name a day of reward are claimed.</summary>
    [Answers("trophy/exec")]
    [Answers("trophy/reward")]
    public static object Claim(Call call)
    {
        Call.Check(!call.Has("trophy_star_ymd") || call.Number("trophy_star_ymd") <= call.Date.ToYMD(), EErrCode.TrophyStarMission_Future);
        var crew = call.Player.Units.All.Select(static unit => unit.iname).ToHashSet();
        var left = ClaimAll(call, tellsThings: true);
        var data = call.Player.Data.Now;
        return new Json_TrophyPlayerDataAll
        {
            player = new() { exp = data.exp, gold = data.gold, coin = data.coin, stamina = call.Energy() },
            concept_cards = NewCards(call, crew, left)!,
            star_mission = StarsOf(call)!,
        };
    }

    [Answers("bingo/exec")]
    [Answers("bingo/reward")]
    public static object ClaimChallenges(Call call)
    {
        ClaimAll(call, tellsThings: false);
        return new Json_PlayerDataAll { player = call.Player.Data.Now };
    }

    /// <param name="tellsThings">Whether the answer has a place for them. Otherwise they come by mail.</param>
    /// <returns>The cards that had no room, and have gone to the letterbox.</returns>
    private static List<string> ClaimAll(Call call, bool tellsThings)
    {
        List<string> left = [];
        foreach (var told in Told(call).Where(static told => told.rewarded_at != 0))
        {
            var mission = Call.Need(Find(told.iname), EErrCode.TrophyOutOfDate);
            if (mission.DispType == TrophyDispType.Award) continue;
            if (Refusal(call, mission, told) is { } refusal) throw new GameError(refusal);
            left.AddRange(Pay(call, mission, told, tellsThings));
        }
        return left;
    }

    private static EErrCode? Refusal(Call call, TrophyParam mission, JSON_TrophyProgress told)
    {
        if (!IsOpen(call, mission) || Keep(call, mission, told) is not { } kept)
            return mission.IsChallengeMission ? EErrCode.BingoOutofDateReceive : EErrCode.TrophyOutOfDate;
        if (kept.rewarded_at != 0) return EErrCode.TrophyRewarded;
        if (mission.IsChallengeMissionRoot && !Table.Value.Values.Where(child => child.ParentTrophy == mission.iname).All(IsPaid)) return EErrCode.BingoRemainingChildren;
        bool isDue = IsReached(mission, kept) && IsBorneOut(call, mission.Objectives[0]) && mission.RequiredTrophies.Select(Find).OfType<TrophyParam>().All(IsPaid);
        return isDue ? null : EErrCode.TrophyRollBack;

        bool IsPaid(TrophyParam other) => SectionOf(call, other, told.ymd)?.Find(other.iname) is { rewarded_at: not 0 };
    }

    /// <returns>The cards that had no room.</returns>
    private static string[] Pay(Call call, TrophyParam mission, JSON_TrophyProgress told, bool tellsThings = true)
    {
        SectionOf(call, mission, told.ymd)!.Change(mission.iname)!.rewarded_at = call.Date.ToYMD();
        call.Grant(new Json_Gift { gold = mission.Gold, coin = mission.Coin });
        if (mission.Exp > 0) call.GainExp(mission.Exp);
        if (mission.Stamina > 0 && call.Energy().pt < Tables.World.Master.Fix[0].stmncap) call.GainEnergy(mission.Stamina);
        foreach (var (iname, num) in mission.Items)
        {
            if (mission.DispType == TrophyDispType.Award) call.Player.Titles.Add(new(iname));
            else if (!tellsThings) call.Post("HANDBOOK", dated: false, new Json_Gift { iname = iname, num = num });
            else call.Grant(new Json_Gift { iname = iname, num = num });
        }
        foreach (var (iname, num) in mission.Artifacts) call.Grant(RewardType.Artifact, iname, num);
        string[] left = [.. mission.ConceptCards.Where(card => Cards.Win(call, card.iname, card.Num) is null).Select(static card => card.iname)];
        CountGroups(call, mission);
        if (mission.StarNum > 0) AddStars(call, mission.StarNum, mission.IsDaily ? told.ymd.FromYMD() : call.Date.Date);
        return left;
    }

    /// <param name="crew">Those who were there before, and so didn't come with a card.</param>
    private static Json_TrophyConceptCards? NewCards(Call call, HashSet<string> crew, List<string> left)
    {
        if (!call.Player.Cards.IsChanged && left.Count == 0) return null;
        return new()
        {
            direct = !call.Player.Cards.IsChanged ? [] : Array.ConvertAll((JSON_ConceptCard[])call.Player.Cards.ToAnswer(false), card => new Json_TrophyConceptCard { iname = card.iname, unit = GuestOf(card) }),
            mail = [.. left.Select(static card => new Json_TrophyConceptCard { iname = card, unit = "" })],
        };

        string GuestOf(JSON_ConceptCard card) =>
            Tables.World.Find<JSON_ConceptCardParam>(card.iname)?.first_get_unit is { Length: > 0 } unit && !crew.Contains(unit) ? unit : "";
    }
}
