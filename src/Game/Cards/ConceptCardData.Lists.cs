/*
 * Supplies what card lists need to narrow and order themselves: a match by the card's iname, and
 * one number per sort key, which ConceptCardListSortWindow.Sorted compares.
 */
namespace VIDA;

// Filters and orders of card lists.
public partial class ConceptCardData
{
    public bool FilterEnhance(string filter_iname) => mConceptCardParam.iname == filter_iname;

    /// <summary>
    /// Takes the key without its direction: LEVEL | ASCENDING fits no case and gives 0, as NONE
    /// does, so cards tie. The status keys add up the unconditional effects anew at each call and
    /// see fixed values only.
    /// </summary>
    public long GetSortData(ConceptCardListSortWindow.Type type) => type switch
    {
        ConceptCardListSortWindow.Type.LEVEL => mLv,
        ConceptCardListSortWindow.Type.RARITY => Rarity,
        ConceptCardListSortWindow.Type.ATK => GetNoConditionsEquipEffectStatus().param.atk,
        ConceptCardListSortWindow.Type.DEF => GetNoConditionsEquipEffectStatus().param.def,
        ConceptCardListSortWindow.Type.MAG => GetNoConditionsEquipEffectStatus().param.mag,
        ConceptCardListSortWindow.Type.MND => GetNoConditionsEquipEffectStatus().param.mnd,
        ConceptCardListSortWindow.Type.SPD => GetNoConditionsEquipEffectStatus().param.spd,
        ConceptCardListSortWindow.Type.LUCK => GetNoConditionsEquipEffectStatus().param.luk,
        ConceptCardListSortWindow.Type.HP => GetNoConditionsEquipEffectStatus().param.hp,
        ConceptCardListSortWindow.Type.TIME => mUniqueID,
        ConceptCardListSortWindow.Type.TRUST => mTrust,
        ConceptCardListSortWindow.Type.AWAKE => AwakeCount,
        _ => 0,
    };
}
