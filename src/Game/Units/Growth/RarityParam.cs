/*
 * Turns one JSON_RarityParam into the caps, costs and growth status that apply to a rarity.
 * Deserialize copies the plain numbers straight across and hands the equipment part to
 * ReadEnhancement, which builds one RankParam for each rank. RarityEquipEnhanceParam.GetRankParam
 * later looks these up by a rank that counts from 1. When Deserialize returns false, the fields it
 * had not yet reached keep their former values.
 */
namespace VIDA;

/// <summary>Caps and costs of everything that has one rarity.</summary>
public partial class RarityParam
{
    public const int MAX_RARITY = 6;

    public int UnitLvCap;
    public int UnitJobLvCap;
    public int UnitAwakeLvCap;
    public int UnitUnlockPieceNum;
    public int UnitChangePieceNum;
    public int UnitSelectChangePieceNum;
    public int UnitRarityUpCost;
    public int PieceToPoint;
    public RarityEquipEnhanceParam? EquipEnhanceParam;
    public StatusParam GrowStatus = new();
    public string DropSE;
    public int ArtifactLvCap;
    public int ArtifactCostRate;
    public int ArtifactCreatePieceNum;
    public int ArtifactGouseiPieceNum;
    public int ArtifactChangePieceNum;
    public int ArtifactCreateCost;
    public int ArtifactRarityUpCost;
    public int ArtifactChangeCost;
    public int ConceptCardLvCap;
    public int ConceptCardAwakeCountMax;
    public int GachaChangePieceCoinNum;

    public bool Deserialize(JSON_RarityParam? json)
    {
        if (json == null) return false;
        UnitLvCap = json.unitcap;
        UnitJobLvCap = json.jobcap;
        UnitAwakeLvCap = json.awakecap;
        UnitUnlockPieceNum = json.piece;
        UnitChangePieceNum = json.ch_piece;
        UnitSelectChangePieceNum = json.ch_piece_select;
        UnitRarityUpCost = json.rareup_cost;
        PieceToPoint = json.gain_pp;
        // An existing object is reused and refilled, so a holder of this reference sees the new
        // ranks after a second Deserialize.
        EquipEnhanceParam ??= new RarityEquipEnhanceParam();
        if (!ReadEnhancement(EquipEnhanceParam, json)) return false;
        ArtifactLvCap = json.af_lvcap;
        ArtifactCostRate = json.af_upcost;
        ArtifactCreatePieceNum = json.af_unlock;
        ArtifactGouseiPieceNum = json.af_gousei;
        ArtifactChangePieceNum = json.af_change;
        ArtifactCreateCost = json.af_unlock_cost;
        ArtifactRarityUpCost = json.af_gousei_cost;
        ArtifactChangeCost = json.af_change_cost;
        GrowStatus = StatusParam.Of(json.hp, json.mp, json.atk, json.def, json.mag, json.mnd, json.dex, json.spd, json.cri, json.luk);
        DropSE = json.drop;
        ConceptCardLvCap = json.card_lvcap;
        ConceptCardAwakeCountMax = json.card_awake_count;
        GachaChangePieceCoinNum = json.ch_piece_coin_num;
        return true;
    }

    private static bool ReadEnhancement(RarityEquipEnhanceParam enhance, JSON_RarityParam json)
    {
        // The cap sent is one lower than the number of ranks: eq_enhcap 4 gives rankcap 5, array
        // indexes 0 to 4, and ranks 1 to 5 in GetRankParam.
        enhance.rankcap = json.eq_enhcap + 1;
        enhance.cost_scale = json.eq_costscale;
        enhance.ranks = null;
        // A cap of -1 or less means no ranks at all; that is valid, and GetRankParam then returns
        // null for any rank.
        if (enhance.rankcap <= 0) return true;
        if (json.eq_points == null || json.eq_num1 == null || json.eq_num2 == null || json.eq_num3 == null) return false;
        // eq_points and the three count arrays are read at the same index, so each needs at least
        // rankcap entries. The three item names are shared by all ranks; only their counts differ.
        enhance.ranks =
        [
            .. Enumerable.Range(0, enhance.rankcap).Select(rank => new RarityEquipEnhanceParam.RankParam
            {
                need_point = json.eq_points[rank],
                return_item =
                [
                    new() { iname = json.eq_item1, num = json.eq_num1[rank] },
                    new() { iname = json.eq_item2, num = json.eq_num2[rank] },
                    new() { iname = json.eq_item3, num = json.eq_num3[rank] },
                ],
            }),
        ];
        return true;
    }
}
