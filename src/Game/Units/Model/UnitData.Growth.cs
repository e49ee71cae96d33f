/*
 * Tracks how far a unit has grown and what its next step needs. Experience is the source and the
 * level follows from it: GainExp adds to mExp, and CalcLevel derives mLv under the cap from
 * GetLevelCap, which depends on rarity, awakening and open doors. The Check methods only compare
 * the player's items with the costs. UnitRarityUp and UnitAwaking neither repeat those checks nor
 * take any items, so callers have to ask first and settle the cost themselves.
 */
namespace VIDA;

// Level, rarity and awakening.
public partial class UnitData
{
    private int mLv = 1;
    private int mExp;
    private int mRarity;
    private int mAwakeLv;

    public int Lv => mLv;
    public int Exp => mExp;

    /// <summary>Counts from 0.</summary>
    public int Rarity => mRarity;

    public int AwakeLv => mAwakeLv;

    public int CalcLevel() => Master.CalcUnitLevel(mExp, GetLevelCap());

    /// <summary>
    /// Three parts add up: with a rarity cap of 60, awakening 5 and 10 from doors, the unit can
    /// reach level 75. It is computed anew at each call, so a change to any part counts at once.
    /// </summary>
    public int GetLevelCap() =>
        GetRarityLevelCap(mRarity) + mAwakeLv + TobiraUtility.GetAdditionalUnitLevelCapWithUnlockNum(mUnlockTobiraNum);

    public int GetRarityLevelCap(int rarity)
    {
        // The lower of growth curve and rarity decides. A missing curve counts as 0 and so holds
        // the cap down, while a missing rarity record leaves the curve alone in charge.
        var curve = Master.GetGrowParam(mUnitParam.grow)?.GetLevelCap() ?? 0;
        return Master.GetRarityParam(rarity) is { } param ? Math.Min(curve, param.UnitLvCap) : curve;
    }

    public int GetRarityCap() => mUnitParam.raremax;

    /// <summary>
    /// Without a record for the rarity the cap is 0, which makes the awakening checks fail for a
    /// unit at level 0 or above.
    /// </summary>
    public int GetAwakeLevelCap() => Master.GetRarityParam(mRarity)?.UnitAwakeLvCap ?? 0;

    /// <summary>The experience gained within the level.</summary>
    public int GetExp() => mExp - Master.GetUnitLevelExp(mLv);

    public int GetNextLevel() => Math.Min(mLv + 1, GetLevelCap());

    /// <summary>The experience that the next level still needs; 0 at the cap.</summary>
    public int GetNextExp() => MasterParam.ExpToNext(mExp, GetLevelCap(), Master.GetUnitNextExp);

    /// <summary>
    /// Total experience at which the cap level begins. A unit that has reached it shows 0 from
    /// GetExp, as nothing is gathered beyond the cap.
    /// </summary>
    public int GetGainExpCap() => Master.GetUnitLevelExp(GetLevelCap());

    public bool CheckGainExp() => mExp < GetGainExpCap();

    public void GainExp(int exp)
    {
        var old = mLv;
        // What goes past the cap is lost: with 950 of at most 1000, a gain of 100 leaves 1000. The
        // level is derived afterwards because CalcLevel reads mExp.
        mExp = Math.Min(mExp + exp, GetGainExpCap());
        mLv = CalcLevel();
        // Status and the player's notices depend on the level here, so a gain within the same
        // level stops early. One gain may cross several levels; the notice then carries the whole
        // difference, such as 3 from level 4 to 7.
        if (mLv == old) return;
        CalcStatus();
        var player = GameManager.Instance.Player;
        player.OnUnitLevelChange(mUnitParam.iname, mLv - old, mLv, false);
        player.OnUnitLevelAndJobLevelChange(mUnitParam.iname, mLv, mJobs);
    }

    public RecipeParam? GetRarityUpRecipe() => GetRarityUpRecipe(mRarity);

    public RecipeParam? GetRarityUpRecipe(int rarity) => mUnitParam.GetRarityUpRecipe(rarity);

    /// <summary>Whether level and materials allow the next rarity. The gold is asked for elsewhere.</summary>
    public bool CheckUnitRarityUp() => mLv >= GetRarityLevelCap(mRarity)
        && mRarity < GetRarityCap()
        && GetRarityUpRecipe() is { } recipe
        && (recipe.items ?? []).All(item => string.IsNullOrEmpty(item.iname)
            || GameManager.Instance.Player.FindItemDataByItemID(item.iname)?.Num >= item.num);

    public int GetRarityUpCost() => Master.GetRarityParam(mRarity)?.UnitRarityUpCost ?? 0;

    public bool UnitRarityUp()
    {
        // Already at the highest rarity the value stays, yet the method still returns true, so the
        // result does not tell whether anything rose.
        mRarity = Math.Min(mRarity + 1, GetRarityCap());
        // Looked up with the new rarity, hence after the increase. A rarity without a leader skill
        // name keeps the skill that the unit has.
        if (GetLeaderSkillIname(mRarity) is { Length: > 0 } leader) (mLeaderSkill ??= new SkillData()).Setup(leader, 1);
        CalcStatus();
        return true;
    }

    public int GetAwakeNeedPieces() => Master.GetAwakeNeedPieces(mAwakeLv);

    public int GetPieces() => string.IsNullOrEmpty(mUnitParam.piece) ? 0 : GameManager.Instance.Player.GetItemAmount(mUnitParam.piece);

    /// <summary>
    /// Rental units count no shared pieces, neither these nor the common ones; only GetPieces still
    /// counts for them.
    /// </summary>
    public int GetElementPieces() => mIsRental ? 0 : GetElementPieceData()?.Num ?? 0;

    public int GetCommonPieces() => mIsRental ? 0 : GetCommonPieceData()?.Num ?? 0;

    /// <summary>The piece that stands in for those of all units of the element.</summary>
    public ItemParam? GetElementPieceParam()
    {
        var fix = Master.FixParam;
        return PieceOf(Element switch
        {
            EElement.Fire => fix.CommonPieceFire,
            EElement.Water => fix.CommonPieceWater,
            EElement.Wind => fix.CommonPieceWind,
            EElement.Thunder => fix.CommonPieceThunder,
            EElement.Shine => fix.CommonPieceShine,
            EElement.Dark => fix.CommonPieceDark,
            _ => null,
        });
    }

    public ItemParam? GetCommonPieceParam() => PieceOf(Master.FixParam.CommonPieceAll);

    public ItemData? GetElementPieceData() => GameManager.Instance.Player.FindItemDataByItemParam(GetElementPieceParam());

    public ItemData? GetCommonPieceData() => GameManager.Instance.Player.FindItemDataByItemParam(GetCommonPieceParam());

    /// <summary>
    /// Own, element and common pieces are worth the same here and are simply added up. The cost is
    /// that of the step from the present awakening level.
    /// </summary>
    public bool CheckUnitAwaking() =>
        mAwakeLv < GetAwakeLevelCap() && GetPieces() + GetElementPieces() + GetCommonPieces() >= GetAwakeNeedPieces();

    /// <summary>Whether the pieces last up to an awakening level.</summary>
    public bool CheckUnitAwaking(int awakelv)
    {
        // Both the target and the present level must lie within the cap. Unlike the check for a
        // single step, a unit exactly at the cap passes when the target is no higher.
        if (GetAwakeLevelCap() < Math.Max(awakelv, mAwakeLv)) return false;
        var pieces = GetPieces() + GetElementPieces() + GetCommonPieces();
        // Each step is paid at the level it starts from. From 3 to 5 with 50 pieces and costs of
        // 20 and 25, 30 and then 5 remain, so it succeeds. A target at or below the present level
        // costs nothing.
        for (var level = mAwakeLv; level < awakelv; level++)
        {
            pieces -= Master.GetAwakeNeedPieces(level);
            if (pieces < 0) return false;
        }
        return true;
    }

    /// <summary>The player's, without what the unit's next diamond asks for.</summary>
    public int GetSparePieces(ItemParam? piece) => piece is null ? 0
        : Math.Max(0, GameManager.Instance.Player.GetItemAmount(piece.iname) - (GetRarityUpRecipe()?.items ?? []).Where(item => item.iname == piece.iname).Sum(static item => item.num));

    /// <summary>Whether it could awaken without pieces that are of more use elsewhere.</summary>
    public bool CheckUnitAwakingFromSpare() => !mIsRental && mAwakeLv < GetAwakeLevelCap()
        && GetSparePieces(Master.GetItemParam(mUnitParam.piece)) + GetSparePieces(GetElementPieceParam()) >= GetAwakeNeedPieces();

    /// <summary>Whether the unit's own pieces are enough.</summary>
    public bool CheckUnitAwakingUlmy() => mAwakeLv < GetAwakeLevelCap() && GetPieces() >= GetAwakeNeedPieces();

    /// <summary>
    /// Raises the level cap through mAwakeLv but leaves mLv and the status as they are. It returns
    /// true at the cap too, where nothing changes.
    /// </summary>
    public bool UnitAwaking()
    {
        mAwakeLv = Math.Min(mAwakeLv + 1, GetAwakeLevelCap());
        return true;
    }

    public int GetChangePieces()
    {
        // Goes by the rarity the unit starts with in the master data, not by the one it has
        // reached.
        if (Master.GetRarityParam(mUnitParam.rare) is not { } param) return 0;
        // Only a variable that reads as the number 1 selects the ticket's amount; a missing or
        // unreadable one falls back to the ordinary amount.
        var selected = int.TryParse(FlowNode_Variable.Get("UNIT_SELECT_TICKET"), out var ticket) && ticket == 1;
        return selected ? param.UnitSelectChangePieceNum : param.UnitChangePieceNum;
    }

    public int GetAwakeCost() => 0;

    /// <summary>Tries a level out, to show the caps that it brings.</summary>
    public void SetVirtualAwakeLv(int target_awake_lv) => mAwakeLv = target_awake_lv;

    /// <summary>The unit's strength as one number.</summary>
    public int CalcTotalParameter() => PowerOf(mStatus.param);

    /// <summary>
    /// Health is multiplied before the whole-number division, so that little is lost: at a weight
    /// of 10, 1234 hp add 123. Speed is weighted up, and the other values count as they are.
    /// </summary>
    public static int PowerOf(StatusParam status) => status.hp * COMBAT_POWER_HP_DIV_VALUE / 100
        + status.atk + status.def + status.mag + status.mnd + status.spd * COMBAT_POWER_SPD_MUL_VALUE
        + status.dex + status.cri + status.luk;

    /// <summary>That experience brings it to a higher level.</summary>
    public bool RisesWith(int experience) => Master.CalcUnitLevel(mExp + experience, GetLevelCap()) > mLv;

    private static ItemParam? PieceOf(string? iname) => string.IsNullOrEmpty(iname) ? null : Master.GetItemParam(iname);
}
