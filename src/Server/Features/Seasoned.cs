/*
 * Turns the calling player into an advanced account by writing experience, energy, currencies,
 * units, items and cleared quests into the player's state. Units are granted before they are
 * trained, because the training loop walks whatever the player owns by then. The day is begun and
 * Moment.Seasoned reached last, so handlers such as Shops.Season meet the finished player.
 */
using Server.Calls;
using Server.Players;

namespace Server.Features;

/// <summary>A player far into the game, who has been here today already and has some of everything.</summary>
internal static class Seasoned
{
    private const string WonThisWeek = "QE_EV_SHEEP_1";
    private const int Level = 34, ToNextLevel = 60, UnitLevel = 18, Units = 11, ClearedQuests = 7, Stock = 60, Memoirs = 150, AllStars = 0b111;

    public static void Make(Call call)
    {
        var world = Tables.World.Master;
        var player = call.Player;
        player.Data.Change().name = "Maren";
        player.Own.Change().Tutorial = -1;
        call.GainExp(world.PlayerLvTbl.Take(Level + 1).Sum() - ToNextLevel);
        var energy = player.Data.Change().stamina;
        energy.pt = energy.max * 2 / 3;
        call.Grant(new Json_Gift { gold = 1_200_000, coin = 12_000 });

        // This query is lazy and looks at the player's own units, so ToArray below settles the
        // choice before GrantUnit changes them.
        var strangers = world.Unit.Where(unit => unit.jobsets is { Length: > 0 } && !player.Units.All.Any(own => own.iname == unit.iname));
        foreach (var unit in strangers.Take(Units - player.Units.Count).ToArray()) call.GrantUnit(unit.iname);
        // Each unit gets one table row less than the one before: 18 for the first, 8 for the
        // eleventh.
        foreach (var (i, unit) in player.Units.All.Index()) call.GainExp(unit, world.UnitLvTbl.Take(UnitLevel - i).Sum());
        foreach (var item in world.Item.Where(static item => item.begin_at is null && (EItemType)item.type is not (EItemType.Unit or EItemType.Rune))) call.GrantItem(item.iname, Stock);
        call.GrantItem("IT_MEMOIR", Memoirs);
        var story = Tables.World.Quests.quests.Where(static quest => quest.type == (int)QuestTypes.Story).Take(ClearedQuests);
        foreach (string quest in story.Select(static quest => quest.iname).Append(WonThisWeek))
            player.Quests.Add(new JSON_QuestProgress { i = quest, t = (int)QuestStates.Cleared, m = AllStars, d = new JSON_QuestCount() });

        Login.BeginDay(call);
        Moments.Reach(Moment.Seasoned, call);
    }
}
