/*
 * Turns the duel's server rows into the data its screens show: opponents, the player's own
 * standing, the map and the result of a battle. Points arrive as text, so the rows keep that text
 * beside the number that DuelPoints.Parse makes of it. Ranks below 1 or below 0 stand for having
 * none, and the text properties put words in their place. Most readers leave the object untouched
 * when their row is null.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Points travel as text.</summary>
internal static class DuelPoints
{
    /// <summary>
    /// Reads with the invariant culture, so "12.5" means the same on every device. Missing text is
    /// quietly 0, while malformed text is logged and also gives 0.
    /// </summary>
    public static float Parse(string? text)
    {
        if (string.IsNullOrEmpty(text)) return 0;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float points)) return points;
        DebugUtility.LogError("ランキングポイントの値が不正です => " + text);
        return 0;
    }

    /// <summary>Points as the player reads them, who may have some hundredths.</summary>
    public static string Shown(float points) => points.ToString("#,0.##", GameUtility.CultureSetting);

    /// <summary>
    /// Zero and below mean that there is no time, and become MinValue instead of a date around
    /// 1970.
    /// </summary>
    public static DateTime TimeOrNever(long unixtime) => unixtime > 0 ? GameUtility.UnixtimeToLocalTime(unixtime) : DateTime.MinValue;
}

/// <summary>Another player, with the party that can be fought.</summary>
public partial class DuelPlayerData
{
    /// <summary>
    /// Only a rank below 0 is shown as missing here; 0 would appear as a number. CreateUserData
    /// therefore turns 0 into -1.
    /// </summary>
    public string RankText => Rank < 0 ? LocalizedText.Get("sys.DUEL_TEXT_ENEMY_RANK_NULL") : Rank.ToString(CultureInfo.InvariantCulture);
    public string PointText => Point >= 0 ? DuelPoints.Shown(Point) : LocalizedText.Get("sys.DUEL_TEXT_ENEMY_POINT_NULL");

    /// <summary>False for somebody without a party.</summary>
    public bool Deserialize(JSON_DuelPlayerData? json)
    {
        // Checked before anything is assigned, so a refused row leaves the object as it was.
        if (json?.units is not { Length: > 0 }) return false;
        Fuid = json.fuid;
        Name = json.name;
        Award = json.award;
        Lv = json.lv;
        Rank = json.rank;
        PointStr = json.rank_point;
        Point = DuelPoints.Parse(json.rank_point);
        (LastBattleAt, Guild) = (GameUtility.UnixtimeToLocalTime(json.btl_at), ViewGuildData.From(json.guild));
        AdvDataBaseList = [.. MasterRows.Each(json.adventure_areas, static (AdventureDataBase area, JSON_AdventureDataBase row) => area.Deserialize(row))];
        BondDatas = QuestRows.Kept(json.bonds, static (BondData bond, Json_BondData row) => bond.Deserialize(row));
        // The size comes from the player's own attacking party. A null entry keeps its place as an
        // empty slot.
        Units = new UnitData?[ContestParts.Party.MAX_UNIT];
        foreach (var (slot, row) in json.units.Index().Where(static entry => entry.Item != null))
        {
            var unit = Units[slot] = new UnitData();
            unit.Deserialize(row);
            (unit.AdvDataBaseList, unit.BondDataList) = (AdvDataBaseList, BondDatas);
            // Must follow the two lists set above, so that the status is worked out with them in
            // place.
            unit.CalcStatus();
        }
        return true;
    }

    /// <summary>Becomes the player, for the own row of a ranking.</summary>
    public bool CreateUserData()
    {
        var player = GameManager.Instance.Player;
        Fuid = player.FUID;
        Name = player.Name;
        Lv = player.Lv;
        Award = player.SelectedAward;
        Units = ContestParts.Party.ToUnits();
        Guild = new ViewGuildData { id = player.PlayerGuild?.Gid ?? 0, name = player.PlayerGuild?.Name ?? "" };
        // A rank of 1 or more stays, with its points. Rank 0 becomes -1 with 0 points, so the row
        // shows the text for no rank and "0" as its points.
        if (Rank < 1) (Rank, Point, PointStr) = (-1, 0, "0.00");
        return true;
    }
}

public partial class DuelSelfData
{
    /// <summary>
    /// Unlike an opponent's rank, 0 already counts as unranked here.
    /// </summary>
    public string RankText => Rank < 1 ? LocalizedText.Get("sys.DUEL_TOP_RANKING_DEFAULT") : Rank.ToString(CultureInfo.InvariantCulture);

    public void Deserialize(JSON_DuelRankData? json, int bp, int chain_win, long last_btl_at)
    {
        // Without a rank row, bp, the winning streak and the last battle are ignored too.
        if (json is null) return;
        (Rank, PointStr, Point) = (json.rank, json.rank_point, DuelPoints.Parse(json.rank_point));
        (Bp, ChainWin, LastBattleAt) = (bp, chain_win, DuelPoints.TimeOrNever(last_btl_at));
    }
}

public partial class DuelMapData
{
    public void Deserialize(JSON_DuelMapData? json)
    {
        if (json is not null) (QuestIname, EndAt) = (json.quest_iname, DuelPoints.TimeOrNever(json.end_at));
    }
}

public partial class DuelBattleResultData
{
    public void Deserialize(JSON_DuelBattleResultData? json, JSON_DuelRewardDetailData? rewards, bool is_win)
    {
        // A negative rank before the battle is replaced by the rank after it, so no jump is shown:
        // -1 and 120 become 120 and 120. Only the rewards for the actual outcome are kept, and
        // missing ones become empty lists.
        if (json is null) return;
        (BeforeRank, AfterRank) = (json.before_my_rank < 0 ? json.after_my_rank : json.before_my_rank, json.after_my_rank);
        (PointStr, Point, IsWin) = (json.my_rank_point, DuelPoints.Parse(json.my_rank_point), is_win);
        (ChainWin, AddPlayerExp, AddGold) = (json.win_streak, json.got_pexp, json.got_gold);
        (WinLoseRewards, ChainWinRewards) = ((is_win ? rewards?.win : rewards?.lose) ?? [], rewards?.win_streak ?? []);
        // Without a breakdown the total above still holds, and the single parts keep their values.
        if (json.rank_point_breakdown is not { } parts) return;
        mPoint_Base = parts.win;
        mPoint_BonusUnit = parts.unit_bonus;
        mPoint_ChainWin = parts.win_streak;
        mPoint_RestAct = parts.turn;
        mPoint_EnemyRank = parts.rank_rate;
    }
}
