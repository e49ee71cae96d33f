/*
 * Moves players up and down a ladder of floors during a season of versus matches. End turns a
 * match result into items, keys and floor changes, and Describe reports them. Both reach the
 * player's record through Notes, which has dues paid and then stamps the running season's name on
 * it. Close knows a finished season by that stamp, resets the record and yields the season's
 * gifts.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The ladder that is climbed by beating other players. A season is a month; what its last floor brings comes by mail.</summary>
internal static class Belfry
{
    private static Json_QuestList World => Tables.World.Quests;

    private static JSON_VersusSchedule? SeasonOf(Call call) => Array.Find(World.versusschedule, season => Store.IsNow(call, season.begin_at, season.end_at));

    /// <summary>
    /// Floors count from 1 and the array from 0, so floor 3 reads index 2. Numbers past either end
    /// get the nearest floor.
    /// </summary>
    private static JSON_VersusTowerParam FloorOf(int floor) => World.versusTowerFloor[Math.Clamp(floor, 1, World.versusTowerFloor.Length) - 1];

    /// <summary>Tells where the player stands.</summary>
    public static void Describe(Call call, ReqVersusStatus.Response answer, string ground)
    {
        // Tested before Notes, which fails when no season runs; the answer then stays as it came.
        if (SeasonOf(call) is not { } season) return;
        var notes = Notes(call);
        answer.floor = notes.Floor;
        answer.top = notes.Top;
        answer.key = notes.Keys;
        answer.wincnt = notes.Streak;
        (answer.vstower_id, answer.tower_iname) = (ground, season.tower_iname);
        answer.end_at = TimeManager.FromDateTime(MasterDate.Parse(season.end_at));
        (answer.is_season_gift, answer.is_give_season_gift) = (notes.HasGift ? 1 : 0, notes.HasGift ? 1 : 0);
    }

    /// <summary>The mail with what the last season brought has been told of.</summary>
    [Answers("vs/towermatch/season")]
    public static object TellSeason(Call call)
    {
        Notes(call).HasGift = false;
        return new ReqVersusSeason.Response { unreadmail = call.Player.Data.Now.mail_f_unread };
    }

    /// <summary>
    /// A neighbour's floor follows the day and its level: day 20 at level 60 gives 1 + 20 * 60 /
    /// 120 = 11. Friends without a unit in their versus party are left out.
    /// </summary>
    [Answers("vs/towermatch/friend_score")]
    public static object FriendsOnTheirFloors(Call call) => new ReqVersusFriendScore.Response
    {
        friends = [.. Friends.Of(call).Select(static other => (Other: other, Unit: Rivals.PartyOf(other, PlayerPartyTypes.Versus).FirstOrDefault()))
            .Where(static one => one.Unit is not null).Select(one => new Json_VersusFriendScore { uid = one.Other.Data.Now.fuid, name = one.Other.Data.Now.name, unit = one.Unit!, floor = FloorOf(FloorOf(call, one.Other)).iname })],
    };

    /// <summary>What a match moves. Whoever leaves has lost.</summary>
    public static void End(Call call, string result, Json_BtlComEnd answer)
    {
        var notes = Notes(call);
        notes.HasFought = true;
        // Read before anything moves, so the rewards are those of the floor the match was fought
        // on.
        var floor = FloorOf(notes.Floor);
        bool won = result == "win", hasBonus = won && notes.Streak > 0;
        foreach (var (item, count) in (won ? floor.winitem : floor.joinitem).Zip(won ? floor.win_itemnum : floor.join_itemnum)) call.GrantItem(item, count);
        foreach (var (item, count) in (floor.spbtl_item ?? []).Zip(floor.spbtl_itemnum ?? [])) call.GrantItem(item, count);
        if (won)
        {
            notes.Streak++;
            // The bonus starts with the second win in a row: with win_num 1 and bonus_num 1, two
            // wins from nothing give 1, then 3 keys. A floor whose rankup_num is 0 can't be risen
            // from.
            notes.Keys += floor.win_num + (hasBonus ? floor.bonus_num : 0);
            if (floor.rankup_num > 0 && notes.Keys >= floor.rankup_num) Rise(call, notes, answer);
        }
        else if (result != "draw")
        {
            notes.Streak = 0;
            // A floor is lost only when no keys were left: 1 key less a lose_num of 2 gives 0 keys
            // on the same floor, and the next loss drops the player.
            if (notes.Keys > 0) notes.Keys = Math.Max(notes.Keys - floor.lose_num, 0);
            else notes.Floor = Math.Max(notes.Floor - floor.downfloor, 1);
        }
        answer.wincnt = notes.Streak;
        answer.win_bonus = hasBonus ? 1 : 0;
        answer.key = notes.Keys;
        answer.floor = notes.Floor;
    }

    [Owes("BELFRY_SEASON")]
    public static IEnumerable<Json_Gift> Close(Call call)
    {
        // A stamped season that is no longer in the tables counts as over.
        if (call.Player.Belfry.Now.Season is not { Length: > 0 } past || Array.Find(World.versusschedule, season => season.iname == past) is { } own && Store.IsNow(call, null, own.end_at)) return [];
        var notes = call.Player.Belfry.Change();
        var floor = FloorOf(notes.Floor);
        notes.HasGift = notes.HasFought && Dues.PaysPlace(call, past);
        notes.HasFought = false;
        // Without a name, a second call finds nothing to close.
        notes.Season = "";
        notes.Floor = floor.resetfloor;
        notes.Keys = 0;
        notes.Streak = 0;
        notes.Top = floor.resetfloor;
        return notes.HasGift ? floor.season_item.Select((item, i) => Store.GiftOf(item, floor.season_itemnum[i], floor.season_itype[i] == "gold", floor.season_itype[i] == "coin")) : [];
    }

    private static void Rise(Call call, BelfryNotes notes, Json_BtlComEnd answer)
    {
        (notes.Floor, notes.Keys, answer.rankup) = (notes.Floor + 1, 0, 1);
        // Falling from 5 to 4 and climbing back brings no second arrival gift, as Top is still 5.
        if (notes.Floor <= notes.Top) return;
        notes.Top = notes.Floor;
        var reached = FloorOf(notes.Floor);
        if (string.IsNullOrEmpty(reached.arrival_item)) return;
        call.Grant(Enum.Parse<RewardType>(reached.arrival_type, ignoreCase: true), reached.arrival_item, reached.arrival_num);
        answer.arravied = 1;
    }

    private static BelfryNotes Notes(Call call)
    {
        // Must come before the new stamp, which would hide from Close that an older season has
        // ended.
        Dues.Pay(call);
        var notes = call.Player.Belfry.Change();
        notes.Season = Call.Need(SeasonOf(call), EErrCode.VS_EnableTimeOutOfPriod).iname;
        return notes;
    }

    // Neighbours climb as the month goes on, the strong ones faster.
    private static int FloorOf(Call call, PlayerState other) =>
        Neighbours.Has(other) ? Math.Clamp(1 + call.Date.Day * other.Data.Now.lv / 120, 1, World.versusTowerFloor.Length) : other.Belfry.Now.Floor;
}
