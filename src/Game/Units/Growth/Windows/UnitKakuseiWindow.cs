/*
 * Shows what one more awakening level costs and brings, and lets the player ask for it. Refresh
 * must run first: it stores a UnitData set up from the given unit, which the click handler and the
 * input pin then read. A click asks before shared shards are used and then fires PIN_OUT_AWAKEN;
 * the awakening itself happens outside. When PIN_IN_AWAKENED arrives, the window closes and opens
 * the UnitKakusei scene for the new level.
 */
namespace VIDA;

/// <summary>Awakens a unit by one level, from wherever the player meets its shards.</summary>
[Pin(PIN_IN_AWAKENED, "Awakened", PinTypes.Input)]
[Pin(PIN_OUT_AWAKEN, "ユニットが覚醒した", PinTypes.Output)]
public class UnitKakuseiWindow : Popup
{
    public const string PATH = "UI/UnitKakuseiWindow";
    public const int PIN_IN_AWAKENED = 1, PIN_OUT_AWAKEN = 100;

    public Label KakeraMsg, KakeraCharaMsg, KakeraElementMsg, KakeraCommonMsg;

    /// <summary>What the level brings.</summary>
    public Label AwakeResult;
    public GrowthRow JobUnlock;
    public VIDA_Button KakuseiButton;
    public string Prefab_Kakusei = "";

    private UnitData mCurrentUnit;

    /// <summary>How many shards the next level takes of each kind: the unit's own first, then its element's, then those for all.</summary>
    public static (int Unit, int Element, int Common) Shares(UnitData unit)
    {
        // Each kind covers only what the kinds before it leave open, so the sum never exceeds the
        // need, but it can fall short. With a need of 40 and stocks of 25, 10 and 30, own is 25,
        // element is min(10, 15) = 10 and common is min(30, 5) = 5.
        int need = unit.GetAwakeNeedPieces(), own = Math.Min(unit.GetPieces(), need), element = Math.Min(unit.GetElementPieces(), need - own);
        return (own, element, Math.Min(unit.GetCommonPieces(), need - own - element));
    }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_AWAKENED) return;
        Close();
        if (Open<UnitKakusei>(Prefab_Kakusei, Hub) is not { } feast) return;
        feast.Stands(mCurrentUnit);
        // Counts on the stored unit still having its level from before the awakening. A Refresh
        // with the awakened unit in between would announce one level too many.
        feast.Show(mCurrentUnit, mCurrentUnit.AwakeLv + 1);
    }

    public void Refresh(UnitData unit)
    {
        mCurrentUnit = new UnitData();
        mCurrentUnit.Setup(unit);
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        DataSource.Bind(GameObject, mCurrentUnit);
        GameParameter.UpdateAll(GameObject);
        var (own, element, common) = Shares(unit);
        string piece = Master.GetItemParam(unit.UnitParam.piece)!.name;
        KakeraMsg.Text = LocalizedText.Get("sys.CONFIRM_KAKUSEI", piece, unit.GetAwakeNeedPieces(), unit.GetPieces());
        Tell(KakeraCharaMsg, "sys.KAKUSEI_KAKERA_CHARA", piece, own, unit.GetPieces());
        Tell(KakeraElementMsg, "sys.KAKUSEI_KAKERA_ELEMENT", unit.GetElementPieceParam()?.name, element, unit.GetElementPieces());
        Tell(KakeraCommonMsg, "sys.KAKUSEI_KAKERA_COMMON", unit.GetCommonPieceParam()?.name, common, unit.GetCommonPieces());
        AwakeResult.Text = string.Join('\n', UnitKakeraWindow.Gains(unit, unit.AwakeLv + 1));
        JobUnlock.Repeat(UnitKakeraWindow.UnlockJobParams(unit, unit.AwakeLv + 1), static (row, job) => row.Show(job, job.DescCharacteristic));
        KakuseiButton.Interactable = unit.CheckUnitAwaking();

        static void Tell(Label label, string key, string? item, int used, int owned)
        {
            // A kind that gives nothing to this level loses its line, even if the player owns some
            // of it.
            label.GameObject.SetActive(used > 0);
            label.Text = LocalizedText.Get(key, item, used, owned);
        }
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(KakuseiButton, OnKakuseiClick);
    }

    /// <summary>Shards that others could use too are only spent after a question.</summary>
    private void OnKakuseiClick()
    {
        var (_, element, common) = Shares(mCurrentUnit);
        // The questions are nested, so the one about common shards waits until the element's is
        // agreed to or skipped, and the pin fires last. Shares of (25, 10, 0) lead to one
        // question, (40, 0, 0) to none.
        Ask(element, "sys.KAKUSEI_CONFIRM_ELEMENT_KAKERA", mCurrentUnit.GetElementPieceParam(),
            () => Ask(common, "sys.KAKUSEI_CONFIRM_COMMON_KAKERA", mCurrentUnit.GetCommonPieceParam(), () => Fire(PIN_OUT_AWAKEN)));

        static void Ask(int used, string question, ItemParam? item, Action next)
        {
            if (used == 0) next();
            else UIUtility.ConfirmBox(LocalizedText.Get(question, item?.name), _ => next(), null);
        }
    }
}
