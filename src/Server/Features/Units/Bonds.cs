/*
 * Raises the bonds between groups of units, resets them and pays for their missions. The levels
 * live in the player's bonds, while a separate record holds the items Spent on each group and the
 * missions already Paid. Raise adds to Spent so that Reset can give everything back, and both
 * change the level through SetLevel. Missions derives its list from the levels and from Paid, so
 * nothing has to be updated when a level changes.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Friends who grow together. A group opens once one of its members has opened all doors as wide as they go.</summary>
internal static class Bonds
{
    private static JSON_MasterParam Master => Tables.World.Master;

    /// <summary>As other players need them for a unit that they meet. Without any rows a client would add its own player's.</summary>
    public static Json_BondData[] Of(Json_PlayerData player) => player.bonds is { Length: > 0 } bonds ? bonds : [new()];

    [Answers("bond/lvup")]
    public static object Raise(Call call)
    {
        var request = call.Read<Step>();
        var group = Group(call, request.bond_iname);
        int next = LevelOf(call, group) + 1;
        var members = MembersOf(group);
        // One member with all doors open is enough; it needn't be the whole group.
        Call.Check(call.Player.Units.All.Any(unit => members.Contains(unit.iname) && Units.HasAllDoors(unit)), EErrCode.IllegalParam);
        // A level without a buff counts as missing, so the bond ends at the last one that has a
        // buff.
        var level = Call.Need(Array.Find(LevelsOf(group), level => level.level == next && !string.IsNullOrEmpty(level.buff_iname)), EErrCode.ForceMax);

        // Gathers the whole price first, from the recipe, the extra item and the shards, so that
        // the loop below can spend and note it in one go.
        List<(string Item, int Num)> taken = [.. (Tables.World.Find<Json_BondRecipeParam>(level.mats_recipe_iname)?.mats ?? []).Select(static item => (item.item_iname, item.num))];
        if (!string.IsNullOrEmpty(level.need_item_iname)) taken.Add((level.need_item_iname, level.need_item_num));
        foreach (var need in Tables.World.Find<Json_BondPieceParam>(level.mats_piece_iname)?.mats ?? [])
        {
            JSON_BondUsePiece[] chosen = [.. (request.materials?.FirstOrDefault(one => one?.iname == need.unit_iname)?.mats ?? []).OfType<JSON_BondUsePiece>()];
            // The shards have to match exactly. Too many are refused like too few, and a unit left
            // out of the request counts as 0.
            Call.Check(chosen.Sum(piece => Worth(need, piece)) == need.num, EErrCode.MaterialShort);
            taken.AddRange(chosen.Select(static piece => (piece.iname, piece.num)));
        }
        call.SpendGold(level.need_gold_num, EErrCode.MaterialShort);
        var notes = call.Player.Bonds.Change().Spent;
        if (!notes.TryGetValue(group.iname, out var spent)) notes[group.iname] = spent = [];
        foreach (var (item, num) in taken)
        {
            call.SpendItem(item, num, EErrCode.MaterialShort);
            // Adds up over all levels: 3 of an item for the first and 5 for the second make 8 that
            // Reset returns.
            spent[item] = spent.GetValueOrDefault(item) + num;
        }
        SetLevel(call, group, next);
        return new ReqBondLvUp.Response { bonds = call.Player.Data.Now.bonds, player = call.Player.Data.Now, missions = Missions(call) };
    }

    /// <summary>Begins a bond anew. All that it took comes back, but for the gold and the price of the reset.</summary>
    [Answers("bond/reset")]
    public static object Reset(Call call)
    {
        var group = Group(call, call.Text("bond_iname"));
        Call.Check(LevelOf(call, group) > 0, EErrCode.IllegalParam);
        call.SpendItem(Master.Fix[0].bond_reset_item, Master.Fix[0].bond_reset_item_num, EErrCode.MaterialShort);
        // Taking the note out along with its contents keeps a later reset from returning the same
        // items again.
        call.Player.Bonds.Change().Spent.Remove(group.iname, out var spent);
        // A bond without a note returns nothing, and the empty list also serves the answer below.
        foreach (var (item, num) in spent ??= []) call.GrantItem(item, num);
        SetLevel(call, group, 0);
        return new ReqBondRest.Response
        {
            bonds = call.Player.Data.Now.bonds, player = call.Player.Data.Now,
            mats = [.. spent.Select(static item => new JSON_BondMaterialDatas { item_type = (int)RewardIcon.eType.Item, iname = item.Key, num = item.Value })],
        };
    }

    [Answers("bond/mission")]
    public static object Look(Call call) => new ReqBondMission.Response { missions = Missions(call) };

    [Answers("bond/mission/receive")]
    public static object Claim(Call call)
    {
        string[] inames = call.Read<Claims>().inames ?? [];
        foreach (string iname in inames)
        {
            var mission = Call.Need(Tables.World.Find<Json_BondMissionParam>(iname), EErrCode.IllegalParam);
            // Asked anew for each name, since the list changes as missions are paid. A name given
            // twice is therefore refused the second time.
            Call.Check(Missions(call).Any(own => own.iname == iname && own.is_received == 0), EErrCode.IllegalParam);
            foreach (var reward in mission.rewards ?? [])
            {
                var kind = (RewardIcon.eType)reward.item_type;
                // Gold and coins are told apart by kind, and everything else goes by its iname.
                call.Grant(Store.GiftOf(reward.item_iname, reward.item_num, kind == RewardIcon.eType.Gold, kind == RewardIcon.eType.Coin));
            }
            call.Player.Bonds.Change().Paid.Add(iname);
        }
        return new ReqBondMissionReceive.Response { missions = Missions(call), player = call.Player.Data.Now };
    }

    /// <summary>
    /// Lists missions whose bond is high enough, and those already paid. The latter stay listed as
    /// received even after a reset lowers the bond, so they can't be claimed twice.
    /// </summary>
    private static JSON_BondMissionData[] Missions(Call call)
    {
        var paid = call.Player.Bonds.Now.Paid;
        return
        [
            .. from mission in Master.BondMission
               let isPaid = paid.Contains(mission.iname)
               where isPaid || call.Player.Data.Now.bonds?.Any(bond => bond.bond_iname == mission.condition_str && bond.level >= mission.condition_num) == true
               select new JSON_BondMissionData { iname = mission.iname, is_received = isPaid ? 1 : 0 },
        ];
    }

    /// <summary>How many of a unit's shards a stack stands for. Only whole ones are taken.</summary>
    private static int Worth(Json_BondPieceMatsParam need, JSON_BondUsePiece piece)
    {
        // The unit's own shards count one for one.
        if (piece.iname == Tables.World.Find<JSON_UnitParam>(need.unit_iname)?.piece) return piece.num;
        var stands = Tables.World.Find<Json_BondSubPieceParam>(need.sub_materials_iname)?.mats?.FirstOrDefault(item => item.iname == piece.iname);
        // Substitutes count by their rate: at a rate of 5, a stack of 10 stands for 2 shards and
        // one of 7 is refused. A rate of 0 is refused before it could divide.
        Call.Check(stands is { rate: > 0 } && piece.num >= 0 && piece.num % stands.rate == 0, EErrCode.IllegalParam);
        return piece.num / stands.rate;
    }

    private static Json_BondGroupParam Group(Call call, string? iname)
    {
        var group = Call.Need(Tables.World.Find<Json_BondGroupParam>(iname), EErrCode.IllegalParam);
        // Both ends are exclusive. As Raise and Reset come through here, a bond can be neither
        // raised nor reset outside its period.
        Call.Check(MasterDate.Parse(group.begin_at) < call.Date && call.Date < MasterDate.Parse(group.end_at), EErrCode.IllegalParam);
        return group;
    }

    private static Json_BondGroupBuffParamDetail[] LevelsOf(Json_BondGroupParam group) => Array.Find(Master.BondGroupBuff, buffs => buffs.bond_group_iname == group.iname)?.buffs ?? [];

    /// <summary>
    /// Members are named by the levels, either directly or through a unit group, and may recur from
    /// level to level, hence the set.
    /// </summary>
    private static HashSet<string> MembersOf(Json_BondGroupParam group) => [.. LevelsOf(group).SelectMany(static level =>
        (level.unit_inames ?? []).Concat(Tables.World.Find<JSON_UnitGroupParam>(level.unit_group_iname)?.units ?? []))];

    /// <summary>
    /// A bond that was never raised, or was reset, has no entry and counts as 0.
    /// </summary>
    private static int LevelOf(Call call, Json_BondGroupParam group) => call.Player.Data.Now.bonds?.FirstOrDefault(bond => bond.bond_iname == group.iname)?.level ?? 0;

    /// <summary>
    /// Replaces the group's entry with a new one at the end of the list. Level 0 leaves none, which
    /// is how LevelOf knows a bond not yet begun.
    /// </summary>
    private static void SetLevel(Call call, Json_BondGroupParam group, int level)
    {
        var data = call.Player.Data.Change();
        data.bonds = [.. (data.bonds ?? []).Where(bond => bond.bond_iname != group.iname), .. level > 0 ? [new Json_BondData { bond_iname = group.iname, level = level }] : Array.Empty<Json_BondData>()];
    }

    private sealed record Step(string? bond_iname, JSON_BondLvUpMaterials?[]? materials);

    private sealed record Claims(string[]? inames);
}
