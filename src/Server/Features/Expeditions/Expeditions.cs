/*
 * Sends parties of units to areas, makes them wait and rewards their return with items that fill
 * the area's book. SetParty stores a party, Leave checks conditions, takes the cost and sets
 * end_time, and Return gives the finds once that time has come; CallBack and Hurry act in between.
 * An end_time of 0 means that nobody is out, and the other methods go by that. State lies in two
 * places: the areas in the player's data, and the found items, party power and log in AreaNotes.
 * Areas brings the former in line with the master table, and Notes creates the latter when first
 * needed.
 */
using System.Globalization;
using Server.Calls;
using Server.Players;
using static VIDA.AdventureCondParam;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Parties that go to an area for a time. What they find fills its book, and a full book raises the area's level.</summary>
internal static class Expeditions
{
    /// <summary>
    /// The book has FirstBook entries at the first level and one more with each further level. A
    /// return brings Finds items, GroupFinds more with the area's group, and up to SurelyNew of
    /// them are picked from what the book still lacks.
    /// </summary>
    private const int PartySize = 4, FirstBook = 4, Finds = 3, GroupFinds = 2, SurelyNew = 2, LogLength = 20;

    private static Json_QuestList World => Tables.World.Quests;

    /// <summary>
    /// One finished party is enough for Done, even while others are still under way.
    /// </summary>
    public static eAdventureStatus StatusOf(Call call) =>
        Out(call).Any(area => area.end_time <= call.Now) ? eAdventureStatus.Done : Out(call).Any() ? eAdventureStatus.During : eAdventureStatus.Not;

    /// <summary>For the status of a unit that is lent to another player.</summary>
    public static JSON_AdventureDataBase[] LevelsOf(Json_PlayerData player) =>
        [.. (player.adventure_areas ?? []).Select(static area => new JSON_AdventureDataBase { iname = area.iname, level = area.level })];

    [Answers("adventure")]
    public static object Look(Call call) =>
        new ReqAdventure.Response { adventure_areas = Areas(call), sally_count = MoreParties(call), adventure_end_count = call.Player.Expeditions.Now.Returns };

    /// <summary>
    /// Nothing is passed as fresh, so no entry is marked new here; only Return does that.
    /// </summary>
    [Answers("adventure/book")]
    public static object Books(Call call) => new ReqAdventureBook.Response { books = [.. Areas(call).Select(area => BookOf(area, Notes(call, area).Found, []))] };

    [Answers("adventure/history")]
    public static object History(Call call) => new ReqAdventureHistory.Response { logs = [.. Notes(call, Asked(call)).Log] };

    /// <summary>
    /// Stores a party without sending it. It may be smaller than PartySize or empty, but Leave
    /// demands a full one. The combat power is kept as the game sent it, for the conditions and the
    /// log.
    /// </summary>
    [Answers("adventure/party")]
    public static object SetParty(Call call)
    {
        var (area, party) = (Asked(call), call.Read<ReqAdventureParty.RequestParam>());
        int[] ids = party.units ?? [];
        Call.Check(area.end_time == 0, EErrCode.Adventure_Use);
        Call.Check(ids.Length <= PartySize && ids.Distinct().Count() == ids.Length && ids.All(id => call.Player.Units.Find(id) is not null), EErrCode.IllegalParam);
        // This area is not out, as checked above, so a match can only come from a party elsewhere.
        Call.Check(!IsAnyAway(call, ids), EErrCode.Adventure_SallyOfUnit);
        (area.units, Notes(call, area).Power) = (ids, party.combat_power);
        return new ReqAdventureParty.Response { adventure_areas = [area] };
    }

    /// <summary>
    /// Sends the stored party off. The conditions are all checked before anything is spent, and
    /// end_time is set last.
    /// </summary>
    [Answers("adventure/req")]
    public static object Leave(Call call)
    {
        var area = Asked(call);
        var (master, quest) = (MasterOf(area), QuestOf(area));
        Call.Check(area.end_time == 0, EErrCode.Adventure_Use);
        // Needed again although SetParty checks it: the same unit may be stored in the parties of
        // two areas, and the other may have left since.
        Call.Check(!IsAnyAway(call, area.units), EErrCode.Adventure_SallyOfUnit);
        Call.Check(Out(call).Count() < World.AdventureNum[0].adv_num + MoreParties(call), EErrCode.Adventure_SallyNumMax);
        // Areas and levels are paired by position. An area without such needs is open.
        bool isOpen = (master.cond_areas ?? []).Zip(master.cond_levels ?? []).All(need => Areas(call).Any(other => other.iname == need.First && other.level >= need.Second));
        // PartyOf drops units that the player no longer has, so a stored party of four can come up
        // short and be refused.
        var (party, conditions) = (PartyOf(call, area), Array.Find(World.AdventureCond, set => set.iname == quest.cond_id)?.conds ?? []);
        Call.Check(isOpen && party.Length == PartySize && conditions.All(cond => party.All(unit => Admits(cond, unit, Notes(call, area).Power))),
            EErrCode.Adventure_SallyNotCondition);

        int rate = Rate(call, area, static campaign => campaign.AdvCostRate);
        var cost = Array.Find(World.AdventureCost, cost => cost.iname == quest.cost_id);
        // Rates are in percent and round down: 3 items at 50 cost 1, and a single one costs 0 and
        // is skipped.
        foreach (var fare in cost?.costs ?? [])
            if (fare.item_num * rate / 100 is > 0 and var num) call.SpendItem(fare.item_iname, num, EErrCode.Adventure_SallyNotCondition);
        call.SpendEnergy((cost?.ap_num ?? 0) * rate / 100, EErrCode.Adventure_SallyNotCondition);
        var level = new AdventureAreaParam.QuestInfo();
        level.Deserialize(quest);
        // Widened to long before the multiplication so that it can't overflow. At a rate of 50, an
        // hour ends after 1800 seconds.
        area.end_time = (int)(call.Now + (long)level.AdvTime.TotalSeconds * Rate(call, area, static campaign => campaign.AdvTimeRate) / 100);
        return new ReqAdventureReq.Response { adventure_areas = [area] };
    }

    /// <summary>What it cost is not given back.</summary>
    [Answers("adventure/cancel")]
    public static object CallBack(Call call)
    {
        var area = Underway(call);
        // Only the time is reset; the units stay stored and can leave again.
        area.end_time = 0;
        return new ReqAdventureCancel.Response { adventure_areas = [area] };
    }

    [Answers("adventure/time/reduce")]
    public static object Hurry(Call call)
    {
        var area = Underway(call);
        var item = Call.Need(Array.Find(World.AdventureItem, item => item.item_iname == call.Text("item_iname")), EErrCode.IllegalParam);
        call.SpendItem(item.item_iname, 1, EErrCode.IllegalParam);
        // With an hour left, an item of 30 minutes leaves 1800 seconds; with 10 minutes left, the
        // end falls one second before now, and Return accepts it at once.
        area.end_time = (int)Math.Max(area.end_time - item.reduce_min * 60, call.Now - 1); // a game's clock may be a little behind
        return new ReqAdventureTimeReduce.Response { adventure_areas = [area] };
    }

    /// <summary>
    /// Brings a finished party home. The order matters: drops and book are worked out for the old
    /// level and old finds, before the level may rise and the book be emptied.
    /// </summary>
    [Answers("adventure/end")]
    public static object Return(Call call)
    {
        var area = Asked(call);
        Call.Check(area.end_time != 0, EErrCode.Adventure_NotStart);
        Call.Check(area.end_time <= call.Now, EErrCode.Adventure_NotFix);
        var (notes, entries) = (Notes(call, area), EntriesOf(area));
        var missing = entries.Where(entry => !notes.Found.Contains(entry.iname)).Shuffle().Take(SurelyNew).ToList();
        // The rest is drawn from all other entries, known or not, so more than SurelyNew can be
        // new. No entry comes twice: a first book of 4 gives at most 4 drops, even with the group.
        JSON_AdventureDrop[] drops = [.. missing.Concat(entries.Except(missing).Shuffle()).Take(Finds + (HasGroup(call, area) ? GroupFinds : 0))];
        foreach (var drop in drops) call.GrantItem(drop.iname, drop.num);
        // Taken before the finds are added to the book, or nothing would count as new.
        string[] fresh = [.. drops.Select(static drop => drop.iname).Except(notes.Found)];
        notes.Found.AddRange(fresh);
        var (book, levels) = (BookOf(area, notes.Found, fresh), MasterOf(area).quests.Length);
        notes.Log = [new()
        {
            // The log counts levels from 1, while area.level starts at 0 and equals the number of
            // quests once the last book is full.
            units = area.units, combat_power = notes.Power, drops = drops, level = Math.Min(area.level + 1, levels),
            complete_time = call.Date.AddSeconds(area.end_time - call.Now).ToString(CultureInfo.InvariantCulture),
        }, .. notes.Log.Take(LogLength - 1)];
        // A full book raises the level and is emptied for the next, except after the last one.
        // With 3 quests, going to levels 1 and 2 clears it, and going to 3 leaves it full for
        // good.
        if (area.level < levels && entries.All(entry => notes.Found.Contains(entry.iname)) && ++area.level < levels) notes.Found.Clear();
        area.end_time = 0;
        // Counted before the answer is built, so a further party earned by this return is already
        // in sally_count.
        int returns = ++call.Player.Expeditions.Change().Returns;
        Missions.Count(call, TrophyConditionTypes.adventure_quest_count);
        Seasons.Count(call, TrophyConditionTypes.adventure_quest_count);
        Guilds.Count(call, GuildTrophyConditionTypes.adventure_quest_count);
        return new ReqAdventureEnd.Response { adventure_areas = [area], drops = drops, books = [book], sally_count = MoreParties(call), adventure_end_count = returns };
    }

    /// <summary>One for each area, ready to be changed.</summary>
    private static JSON_AdventureData[] Areas(Call call)
    {
        // Rebuilt in the order of the master table: known areas keep their state, new ones start
        // empty, and those no longer in the table drop out. The elements belong to the player's
        // data, so what callers write to them stays.
        var player = call.Player.Data.Change();
        var known = player.adventure_areas ?? [];
        player.adventure_areas = Array.ConvertAll(World.AdventureArea, master => Array.Find(known, area => area.iname == master.iname) ?? new() { iname = master.iname, units = [] });
        foreach (var area in player.adventure_areas) area.unit_group = LandOf(area).group is { } group ? [group] : [];
        return player.adventure_areas;
    }

    private static JSON_AdventureData Asked(Call call) => Call.Need(Array.Find(Areas(call), area => area.iname == call.Text("area_iname")), EErrCode.IllegalParam);

    /// <summary>
    /// Only for a party whose time is still running; one that is due has to go through Return.
    /// </summary>
    private static JSON_AdventureData Underway(Call call)
    {
        var area = Asked(call);
        Call.Check(area.end_time != 0, EErrCode.Adventure_NotStart);
        Call.Check(area.end_time > call.Now, EErrCode.Adventure_End);
        return area;
    }

    /// <summary>
    /// The notes are created on first use and put into the player's state, so changes to the result
    /// are kept.
    /// </summary>
    private static PlayerState.AreaNotes Notes(Call call, JSON_AdventureData area)
    {
        var all = call.Player.Expeditions.Change().Areas;
        return all.GetValueOrDefault(area.iname) ?? (all[area.iname] = new());
    }

    /// <summary>
    /// Reads the stored areas without creating any; a player who has none yet has nobody out.
    /// </summary>
    private static IEnumerable<JSON_AdventureData> Out(Call call) => (call.Player.Data.Now.adventure_areas ?? []).Where(static area => area.end_time != 0);

    private static bool IsAnyAway(Call call, int[] ids) => Out(call).Any(area => area.units.Intersect(ids).Any());

    /// <summary>
    /// The steps add up: with one more party at 5 returns and another at 20, a player with 20
    /// returns gets 2.
    /// </summary>
    private static int MoreParties(Call call) =>
        World.AdventureNum[0].adv_conds.Where(step => step.clear_num <= call.Player.Expeditions.Now.Returns).Sum(static step => step.adv_add);

    private static JSON_AdventureAreaParam MasterOf(JSON_AdventureData area) => World.AdventureArea.First(master => master.iname == area.iname);

    /// <summary>
    /// Capped because a finished area's level is one past its last quest; it goes on with that
    /// quest.
    /// </summary>
    private static int StepOf(JSON_AdventureData area) => Math.Min(area.level, MasterOf(area).quests.Length - 1);

    private static JSON_AdventureAreaParam.QuestInfo QuestOf(JSON_AdventureData area) => MasterOf(area).quests[StepOf(area)];

    /// <summary>
    /// Every area of the master table needs its entry here, as First throws otherwise, and Areas
    /// asks for all of them.
    /// </summary>
    private static Land LandOf(JSON_AdventureData area) => Tables.World.Own<Land>("Expeditions").First(land => land.iname == area.iname);

    private static Json_Unit[] PartyOf(Call call, JSON_AdventureData area) => [.. area.units.Select(id => call.Player.Units.Find(id)).OfType<Json_Unit>()];

    /// <summary>
    /// Finds are written as name*number, parted by spaces. At step 2 the first 6 are open and each
    /// number is tripled, so a*2 yields 6.
    /// </summary>
    private static JSON_AdventureDrop[] EntriesOf(JSON_AdventureData area) => [..
        from find in LandOf(area).finds.Split(' ').Take(FirstBook + StepOf(area))
        let parts = find.Split('*')
        select new JSON_AdventureDrop { iname = parts[0], num = int.Parse(parts[1], CultureInfo.InvariantCulture) * (StepOf(area) + 1) }];

    private static JSON_AdventureBook BookOf(JSON_AdventureData area, List<string> found, string[] fresh) => new()
    {
        area_iname = area.iname,
        book_items = Array.ConvertAll(EntriesOf(area), entry =>
            new JSON_AdventureBook.Item { iname = entry.iname, is_open = found.Contains(entry.iname) ? 1 : 0, is_new = fresh.Contains(entry.iname) ? 1 : 0 }),
    };

    private static string[] MembersOf(string? group) => Tables.World.Find<JSON_UnitGroupParam>(group)?.units ?? [];

    /// <summary>
    /// An area without a group never gives the bonus. A group of 2 needs two of its members in the
    /// party, a group of 6 needs all four places filled from it.
    /// </summary>
    private static bool HasGroup(Call call, JSON_AdventureData area) =>
        MembersOf(LandOf(area).group) is [_, ..] group && PartyOf(call, area).Count(unit => group.Contains(unit.iname)) == Math.Min(group.Length, PartySize);

    /// <summary>The power of a single unit is known only to the game, which checks it.</summary>
    private static bool Admits(JSON_AdventureCondParam.Cond cond, Json_Unit unit, int partyPower)
    {
        var person = Tables.World.Find<JSON_UnitParam>(unit.iname)!;
        // A condition whose group has no members, or whose type isn't listed, lets the unit pass.
        // The combat power is the whole party's, so it comes out the same for each unit.
        return (eCondType)cond.cond_type switch
        {
            eCondType.Level => unit.lv >= cond.level,
            eCondType.UnitGroup => MembersOf(cond.unit_group) is var group && (group is [] || group.Contains(unit.iname)),
            eCondType.Element => cond.elems.Contains(person.elem),
            eCondType.Birth => cond.births.Contains(person.birth_id),
            eCondType.Gender => cond.gender == person.sex,
            eCondType.AllCombatPower => partyPower >= cond.all_cp_min,
            _ => true,
        };
    }

    /// <summary>
    /// Folds the rates of the campaigns that run now for this area into one, starting from the
    /// default, which is the result when there are none. Both ends of a campaign's time count as
    /// inside.
    /// </summary>
    private static int Rate(Call call, JSON_AdventureData area, Func<AdventureCampaignParam, int> rateOf)
    {
        List<AdventureCampaignParam>? campaigns = null;
        AdventureCampaignParam.Deserialize(ref campaigns, World.AdventureCampaign);
        return (campaigns ?? []).Where(campaign => campaign.AdvAreaList.Contains(area.iname) && campaign.BeginAt <= call.Date && call.Date <= campaign.EndAt)
            .Aggregate(AdventureCampaignParam.RATE_DEFAULT, (rate, campaign) => GameUtility.CalcRateRoundDown(rate, rateOf(campaign)));
    }

    /// <summary>
    /// The order within finds matters, since each level opens the next entry in the row.
    /// </summary>
    private sealed record Land(string iname, string? group, string finds);
}
