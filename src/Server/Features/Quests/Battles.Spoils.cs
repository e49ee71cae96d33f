using System.Globalization;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>What a won battle brings. Of what the foes had, only what was drawn for them at the start counts.</summary>
internal static partial class Battles
{
    private static void Win(Call call, JSON_QuestParam quest, Json_BtlInfo info, Outcome told, Json_BtlComEnd answer)
    {
        if (quest.type == (int)QuestTypes.Tutorial)
        {
            ProgressIn(call, quest).t = (int)QuestStates.Cleared; // it may be skipped as won, so it pays and counts for nothing
            return;
        }
        var campaigns = Campaigns.Of(info.campaigns);
        int energy = Math.Min(campaigns.Energy(quest), call.Energy().pt);
        SpendEnergy(call, quest, energy, EErrCode.IllegalParam);
        answer.added_season_points = Seasons.Earn(call, energy);
        var progress = ProgressIn(call, quest);
        if (progress.t != (int)QuestStates.Cleared) answer.fclr_items = [.. FirstClear(call, quest)];
        var known = Gallery.OpenMusic(call);
        progress.t = (int)QuestStates.Cleared;
        answer.bgms = [.. Gallery.OpenMusic(call).Except(known)];
        CountTries(call, quest, 1, info.start_at);
        Teach(call, quest);
        Seasons.Count(call, TrophyConditionTypes.winquest);
        Guilds.Count(call, GuildTrophyConditionTypes.winquest, quest);
        if (told.time_per_lap > 0)
        {
            int lap = Math.Max(told.time_per_lap, ShortestLap);
            progress.b = progress.b > 0 ? Math.Min(progress.b, lap) : lap;
        }

        int gold = quest.gold;
        var cards = new List<Json_BtlRewardConceptCard>();
        foreach (var (i, foe) in Foes(quest).Index())
        {
            if (!HasFallen(quest, told, i)) continue;
            gold += foe.gold;
            if (info.drops?.ElementAtOrDefault(i) is { num: > 0 } drop && !TakeUp(call, drop, cards)) answer.is_mail_cards = 1;
        }
        answer.cards = [.. cards];
        call.Grant(RewardType.Gold, "", gold);
        GrantMissions(call, quest, progress, told.missions ?? []);
        call.GainExp(campaigns.PlayerLesson(quest.pexp));
        Artifacts.Inspire(call, info, campaigns, answer);
        var heroes = call.Player.Units.All.Where(unit => quest.units?.Contains(unit.iname) == true).Select(static unit => unit.iid);
        long[] crew = [.. heroes.Union((info.units ?? []).Select(static member => (long)member.iid))];
        Cards.Befriend(call, crew, campaigns);
        string[] fought = [.. crew.Select(id => call.Player.Units.Find(id)?.iname).Append(info.help?.unit?.iname).OfType<string>()];
        Missions.CountElement(call, quest, fought, stoodUpAgain: call.Player.Own.Now.Continued == call.Player.Battle.Now.btlid);
        Missions.CountCrew(call, fought);
        foreach (long id in crew)
        {
            if (call.Player.Units.Change(id) is not { } unit) continue;
            call.GainExp(unit, campaigns.Lesson(unit.iname, quest.uexp));
            Guests.Please(unit, visit => quest.type == (int)QuestTypes.Story ? visit.ptup_quest_main : visit.ptup_quest_sub);
        }
    }

    /// <summary>Battles against a boss tell how everybody is instead of who has fallen, and a floor of the crew tower is won when all have.</summary>
    private static bool HasFallen(JSON_QuestParam quest, Outcome told, int foe) => quest.type == (int)QuestTypes.MultiTower ||
        (told.beats is { } beats ? beats.ElementAtOrDefault(foe) == 1 : told.enemies?.ElementAtOrDefault(foe) is { hp: <= 0 });

    /// <summary>False if a card had to go to the letterbox.</summary>
    private static bool TakeUp(Call call, BattleCore.Json_BtlDrop drop, List<Json_BtlRewardConceptCard> cards)
    {
        if (drop.dropItemType != EBattleRewardType.ConceptCard)
        {
            call.GrantItem(drop.iname, drop.num);
            return true;
        }
        if (Cards.Win(call, drop.iname, drop.num) is not { } card) return false;
        cards.Add(card);
        return true;
    }

    private static void GrantMissions(Call call, JSON_QuestParam quest, JSON_QuestProgress progress, int[] achieved)
    {
        foreach (var (i, mission) in (Tables.World.Find<JSON_ObjectiveParam>(quest.mission)?.objective ?? []).Index())
        {
            int bit = 1 << i;
            if (achieved.ElementAtOrDefault(i) != 1 || (progress.m & bit) != 0) continue;
            progress.m |= bit;
            call.Grant((RewardType)mission.item_type, mission.item, mission.num);
        }
    }

    /// <summary>Gives "item,number" as the quest names them.</summary>
    private static IEnumerable<Json_FirstClearItem> FirstClear(Call call, JSON_QuestParam quest)
    {
        foreach (string[] item in (quest.fclr_items ?? []).Select(static text => text.Split(',')))
        {
            int num = item.Length > 1 ? int.Parse(item[1], CultureInfo.InvariantCulture) : 1;
            call.Grant(new Json_Gift { iname = item[0], num = num });
            yield return new Json_FirstClearItem { iname = item[0], num = num };
        }
    }

    private static JSON_QuestProgress ProgressIn(Call call, JSON_QuestParam quest) => call.Player.Quests.Change(quest.iname)
        ?? call.Player.Quests.Add(new JSON_QuestProgress { i = quest.iname, d = new JSON_QuestCount() });
}
