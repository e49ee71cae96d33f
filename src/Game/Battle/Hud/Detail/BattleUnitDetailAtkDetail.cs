/*
 * Fills one row of the attack details with an icon, a grade and a text. SetAll serves what isn't
 * about a kind of attack and SetAtkDetail what is; both end in Set, which takes one index for icon
 * and name alike. The text is put together from the name, the kind of row and a word for up or
 * down, leaving out what doesn't apply.
 */
namespace VIDA;

/// <summary>One thing that a unit does better or worse than others, or reflects or absorbs.</summary>
public class BattleUnitDetailAtkDetail : Component
{
    /// <summary>
    /// Indexed by AttackDetailTypes from 0 to 6 and by eAllType from 7 to 12, so a new entry must
    /// keep both enums in step. The first has no name of its own.
    /// </summary>
    private static readonly string[] mStrAtkDetails =
    [
        "", "quest.BUD_AD_SLASH", "quest.BUD_AD_STAB", "quest.BUD_AD_BLOW", "quest.BUD_AD_SHOT", "quest.BUD_AD_MAGIC", "quest.BUD_AD_JUMP",
        "quest.BUD_AD_ALL_HIT", "quest.BUD_AD_ALL_AVOID", "quest.BUD_AD_ALL_RECOVER", "quest.BUD_AD_ALL_CRI_DMG",
        "quest.BUD_AD_ALL_REFLECTION", "quest.BUD_AD_ALL_ABSORPTION",
    ];
    private static readonly string[] mStrTypes = ["quest.BUD_AD_ASSIST", "quest.BUD_AD_RESIST", "quest.BUD_AD_AVOID"];

    public ImageArray? ImageAtkDetail;
    public ImageArray? ImageFluct;
    public GameObject? GoResist;
    public GameObject? GoAvoid;
    public Label? TextValue;

    public enum eType
    {
        ASSIST = 0,
        RESIST = 1,
        AVOID = 2,
        MAX = 3,
    }

    /// <summary>What isn't about one kind of attack. Numbers go on from those of the kinds.</summary>
    public enum eAllType
    {
        MIN = 7,
        HIT = 7,
        AVOID = 8,
        RECOVER = 9,
        CRI_DMG = 10,
        REFLECTION = 11,
        ABSORPTION = 12,
        MAX = 13,
    }

    /// <summary>
    /// MAX stands for no kind here: it hides both marks and adds no word for the kind.
    /// </summary>
    public void SetAll(eAllType type, BattleUnitDetail.eBudFluct fluct, string msg) => Set((int)type, eType.MAX, fluct, msg);

    public void SetAtkDetail(AttackDetailTypes type, eType kind, BattleUnitDetail.eBudFluct fluct, string msg) => Set((int)type, kind, fluct, msg);

    private void Set(int index, eType kind, BattleUnitDetail.eBudFluct fluct, string msg)
    {
        BattleUnitDetail.SetImage(ImageAtkDetail, index);
        BattleUnitDetail.SetFluct(ImageFluct, fluct);
        GameUtility.SetGameObjectActive(GoResist, kind == eType.RESIST);
        GameUtility.SetGameObjectActive(GoAvoid, kind == eType.AVOID);
        string text = mStrAtkDetails[index].Length > 0 ? LocalizedText.Get(mStrAtkDetails[index], msg) : "";
        // With an empty name only the kind is left, and TrimStart removes the space before it.
        if (kind != eType.MAX) text = $"{text} {LocalizedText.Get(mStrTypes[(int)kind])}".TrimStart();
        // Relies on the falls being numbered below the rises: DW_L to DW_S are 1 to 3, so whatever
        // is above is a rise.
        if (fluct != BattleUnitDetail.eBudFluct.NONE)
            text += " " + LocalizedText.Get(fluct <= BattleUnitDetail.eBudFluct.DW_S ? "quest.BUD_AD_DW" : "quest.BUD_AD_UP");
        GameUtility.SetText(TextValue, text);
    }
}
