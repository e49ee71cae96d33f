/*
 * Asks the player to confirm before artifacts are sold or taken apart, and shows those at or above
 * a given rarity. Setup has to run first, as it stores the action to take; Activated then closes
 * the window and runs that action unless the player cancelled.
 */
namespace VIDA;

/// <summary>Shows the rare ones among the artifacts that the player is about to part with.</summary>
[Pin(INPUT_DECOMPOSE, "分解を選択", PinTypes.Input)]
[Pin(INPUT_SELL, "売却を選択", PinTypes.Input)]
[Pin(INPUT_CANCEL, "キャンセルを選択", PinTypes.Input)]
[Pin(OUTPUT_CLOSE_ACTION, "ウィンドウを閉じる", PinTypes.Output)]
public class ArtifactRarityCheck : Popup
{
    public const int INPUT_DECOMPOSE = 0, INPUT_SELL = 1, INPUT_CANCEL = 2, OUTPUT_CLOSE_ACTION = 100;

    public ArtifactIcon mArtifactTemplate;
    public Label mLText;
    public GameObject mButtonDecompose, mButtonSell;

    private Action? mOnDecide;

    public enum Type { NONE, SELL, DECOMPOSE }

    /// <param name="rarity">Counts from 1.</param>
    public void Setup(Type type, ArtifactData[] artifacts, int rarity, Action onDecide)
    {
        mOnDecide = onDecide;
        mButtonDecompose.SetActive(type == Type.DECOMPOSE);
        mButtonSell.SetActive(type == Type.SELL);
        mLText.Text = LocalizedText.Get("sys.ARTI_RARITY_CHECK", $"{rarity}+");
        // An artifact's Rarity counts from 0, hence the 1 added: a rarity of 4 shows artifacts
        // whose Rarity is 3 or more.
        mArtifactTemplate.Repeat(artifacts.Where(artifact => artifact.Rarity + 1 >= rarity), static (icon, artifact) => DataSource.Bind(icon.GameObject, artifact));
    }

    public override void Activated(int pinID)
    {
        if (pinID is not (INPUT_DECOMPOSE or INPUT_SELL or INPUT_CANCEL)) return;
        // The window closes before the action runs, and the pin fires last, after a cancel too.
        Close();
        if (pinID != INPUT_CANCEL) mOnDecide?.Invoke();
        Fire(OUTPUT_CLOSE_ACTION);
    }
}
