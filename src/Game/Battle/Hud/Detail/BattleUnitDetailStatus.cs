/*
 * Fills one row with the name of a value, the value itself and its distance from the unit's own.
 * There are three labels for the value, for unchanged, raised and lowered, and the sign of the
 * difference picks the one that is seen.
 */
namespace VIDA;

/// <summary>One value of a unit, and how far it is from the unit's own.</summary>
public class BattleUnitDetailStatus : Component
{
    /// <summary>
    /// Indexed by eBudStat, so names and enum must keep the same order.
    /// </summary>
    private static readonly string[] mStrStatus =
    [
        "quest.BUFF_HpMax", "quest.BUFF_Mp", "quest.BUFF_Atk", "quest.BUFF_Def", "quest.BUFF_Mag", "quest.BUFF_Mnd", "quest.BUFF_Dex", "quest.BUFF_Spd",
        "quest.BUFF_Cri", "quest.BUFF_Luk", "sys.KILN_STATUS_TEAM", "quest.BUFF_Mov", "quest.BUFF_Jmp",
    ];

    public Label? StatusName;
    public Label? StatusValue;
    public Label? StatusValueUp;
    public Label? StatusValueDown;
    public GameObject? GoUpBG;
    public GameObject? GoDownBG;
    public Label? UpDownValue;

    public enum eBudStat
    {
        MHP = 0,
        MMP = 1,
        ATK = 2,
        DEF = 3,
        MAG = 4,
        MND = 5,
        DEX = 6,
        SPD = 7,
        CRI = 8,
        LUK = 9,
        CMB = 10,
        MOV = 11,
        JMP = 12,
        MAX = 13,
    }

    /// <summary>
    /// Takes the value as it is now and the difference already included in it. With 120 and 20,
    /// StatusValueUp shows 120 and UpDownValue the signed 20; with a difference of 0 only
    /// StatusValue is seen.
    /// </summary>
    public void SetStatus(eBudStat stat, long val, long diff)
    {
        // Looks among inactive children too, since the row is still hidden while it is filled.
        BattleUnitDetail.SetImage(this.InChildren<ImageArray>(inactive: true), (int)stat);
        GameUtility.SetText(StatusName, LocalizedText.Get(mStrStatus[(int)stat]));
        Show(StatusValue, diff == 0, Written.Number(val));
        Show(StatusValueUp, diff > 0, Written.Number(val));
        Show(StatusValueDown, diff < 0, Written.Number(val));
        Show(UpDownValue, diff != 0, Written.Signed(diff));
        GameUtility.SetGameObjectActive(GoUpBG, diff > 0);
        GameUtility.SetGameObjectActive(GoDownBG, diff < 0);
    }

    private static void Show(Label? label, bool shown, string text)
    {
        // Text is set on hidden labels as well; only the active state decides what is seen.
        GameUtility.SetGameObjectActive(label, shown);
        GameUtility.SetText(label, text);
    }
}
