/*
 * Turns percentages into one of three sizes of rise or fall, or none, and sets images by the
 * result. The list builders call ExchgBudFluct with the thresholds that suit their list, and the
 * rows pass the grade to SetFluct.
 */
namespace VIDA;

public partial class BattleUnitDetail
{
    // From where on a change counts as small, medium and large, in percent.
    private static readonly int[][] mFluctValues = [[1, 20, 50], [5, 20, 45], [1, 20, 50]];

    /// <summary>How much better or worse something is than usual.</summary>
    public enum eBudFluct
    {
        NONE = 0,
        DW_L = 1,
        DW_M = 2,
        DW_S = 3,
        UP_S = 4,
        UP_M = 5,
        UP_L = 6,
    }

    public enum eFluctChk
    {
        DEFAULT = 0,
        ELEMENT = 1,
        ATK_DETAIL = 2,
    }

    public enum eFluctSize
    {
        VAL_S = 0,
        VAL_M = 1,
        VAL_L = 2,
    }

    public static eBudFluct ExchgBudFluct(int percent, eFluctChk check = eFluctChk.DEFAULT)
    {
        // Finds the largest threshold that is exceeded, not just reached. For ELEMENT, -30 exceeds
        // 5 and 20 but not 45, so size is 1 and the result DW_M; exactly 20 would be small.
        int size = Array.FindLastIndex(mFluctValues[(int)check], value => Math.Abs(percent) > value);
        if (size < 0) return eBudFluct.NONE;
        // Counts up from UP_S and down from DW_S, so the enum must keep its order from DW_L to
        // UP_L.
        return percent > 0 ? eBudFluct.UP_S + size : eBudFluct.DW_S - size;
    }

    /// <summary>
    /// A maximum of zero gives NONE instead of a division by zero. The division drops fractions: 1
    /// of 60 is 1 percent, which is still NONE.
    /// </summary>
    public static eBudFluct ExchgBudFluct(int value, int max, eFluctChk check = eFluctChk.DEFAULT) =>
        max == 0 ? eBudFluct.NONE : ExchgBudFluct(value * 100 / max, check);

    internal static void SetImage(ImageArray? image, int index)
    {
        // An index past the last image leaves the current one.
        if (image && index < image!.Images.Length) image.ImageIndex = index;
    }

    internal static void SetFluct(ImageArray? image, eBudFluct fluct)
    {
        GameUtility.SetGameObjectActive(image, fluct != eBudFluct.NONE);
        SetImage(image, (int)fluct);
    }
}
