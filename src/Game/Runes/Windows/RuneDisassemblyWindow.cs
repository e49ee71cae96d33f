/*
 * Keeps a choice of runes to take apart and sends it off once the player confirms. Start hooks up
 * the two lists, and one frame later Setup fills the upper list and empties the choice. Taps, the
 * clear and select-all pins and a finished request change the choice through Choose, which
 * rewrites mRuneDatas and the marks on the runes and then calls Refresh to redraw from them. On
 * the exec pin the target is set and the output pin fires; the finish pin then starts over with
 * Setup and opens the window with the result.
 */
using System.Collections;

namespace VIDA;

/// <summary>Takes runes apart. Favourites and worn runes are not on offer.</summary>
[Pin(INPUT_RUNE_CLEAR, "分解リストすべてクリア", PinTypes.Input)]
[Pin(INPUT_RUNE_EXEC, "分解実行", PinTypes.Input)]
[Pin(OUTPUT_NETWORK_START_EXEC, "分解通信開始", PinTypes.Output)]
[Pin(INPUT_NETWORK_FINISH_EXEC, "分解通信完了", PinTypes.Input)]
[Pin(INPUT_RUNE_STATUS_CONFIRM, "ステータス確認", PinTypes.Input)]
[Pin(INPUT_RUNE_UNSELECTED, "ルーンを外す", PinTypes.Input)]
[Pin(INPUT_RUNE_SELECT_ALL, "全て選択", PinTypes.Input)]
public class RuneDisassemblyWindow : Popup
{
    public const int INPUT_RUNE_CLEAR = 10, INPUT_RUNE_EXEC = 12, OUTPUT_NETWORK_START_EXEC = 100, INPUT_NETWORK_FINISH_EXEC = 101;
    public const int INPUT_RUNE_STATUS_CONFIRM = 130, INPUT_RUNE_UNSELECTED = 201, INPUT_RUNE_SELECT_ALL = 210;

    public RuneSelectableListWindow mRuneSelectableListWindow;

    /// <summary>The chosen runes, in the order of choosing. A tap shows one of them.</summary>
    public RuneScrollList mRuneDisassemblyScrollList;
    public RuneDrawInfo mRuneDrawInfo;
    public GameObject mRuneUnselectedPanel;
    public RuneDrawDisassemblyInfo mRuneDrawDisassemblyInfo;
    public VIDA_Button mExecButton, mClearButton, mSelectAllButton;
    /// <summary>
    /// A rarity above mWarningRarity brings the warning, so with 5 it starts at 6. The second
    /// number caps the choice, for single taps and for select-all alike.
    /// </summary>
    public int mWarningRarity = 5, mMaxDisassemblySelected = 99;

    private readonly List<BindRuneData> mRuneDatas = [];
    /// <summary>
    /// The rune shown in detail; null while nothing is chosen.
    /// </summary>
    private BindRuneData? mSelectedBindRuneData;

    /// <summary>
    /// What select-all would add: listed runes not yet chosen, up to the room that is left. With 97
    /// of 99 chosen it yields two at most. The query runs anew at each use, so it follows the
    /// current choice.
    /// </summary>
    private IEnumerable<BindRuneData> Addable => mRuneSelectableListWindow.GetRunes().Where(static rune => !rune.is_check).Take(mMaxDisassemblySelected - mRuneDatas.Count);

    private int TotalZeny => mRuneDatas.Sum(static rune => rune.DisassemblyZeny);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case INPUT_RUNE_CLEAR:
                Choose([]);
                break;
            case INPUT_RUNE_EXEC:
                // Runes that have been enhanced are counted for an extra sentence in the question,
                // which stays empty when there are none.
                int grown = mRuneDatas.Count(static rune => rune.Rune is { enforce: > 0 });
                string loss = grown > 0 ? LocalizedText.Get("sys.RUNE_DISASSEMBLY_GROWN", grown) : "";
                UIUtility.ConfirmBox(LocalizedText.Get("sys.RUNE_DISASSEMBLY_MESSAGE", mRuneDatas.Count, TotalZeny, loss), _ =>
                {
                    // The target has to be in place before the pin fires, as the request that
                    // follows works on it.
                    FlowNode_ReqRuneDisassembly.SetTarget(mRuneDatas);
                    Fire(OUTPUT_NETWORK_START_EXEC);
                }, null);
                break;
            case INPUT_NETWORK_FINISH_EXEC:
                // Makes new entries from the player's runes and empties the choice, so nothing
                // chosen before the request can be sent again.
                Setup();
                RuneBoxCount.Refresh();
                Open<RuneDisassemblyEffectWindow>(RuneManager.PREFAB_PATH_RUNE_DISASSEMBLY_EFF_WINDOW, this)?.Setup(FlowNode_ReqRuneDisassembly.GetResponse()!);
                break;
            case INPUT_RUNE_STATUS_CONFIRM:
                Open<RuneEvoStatusWindow>(RuneEvoStatusWindow.PATH, this)?.Setup(mSelectedBindRuneData!);
                break;
            case INPUT_RUNE_UNSELECTED:
                ClearSelectedRune(mSelectedBindRuneData!);
                break;
            case INPUT_RUNE_SELECT_ALL:
                Choose([.. mRuneDatas, .. Addable]);
                // The button is open only while Addable yields something, so the choice has at
                // least one rune here. Choose has put the last one on show; this goes back to the
                // first.
                SelectedDetailRune(mRuneDatas[0]);
                break;
        }
    }

    protected override void Start()
    {
        mRuneSelectableListWindow.SetOnSelectCallback(OnSelectedRune);
        // Narrowing the list changes what select-all can add, so the buttons are worked out again.
        mRuneSelectableListWindow.OnNarrowed = Refresh;
        mRuneDisassemblyScrollList.OnSelected = SelectedDetailRune;
        StartTask(Begin());
    }

    private IEnumerator Begin()
    {
        yield return null; // making the window was work enough for a frame
        Setup();
    }

    private void Setup()
    {
        mRuneSelectableListWindow.Initialize(null, [.. Player.Runes.Values.Where(static rune => !rune.favorite && rune.GetOwner(true) is null).Select(static rune => new BindRuneData(rune.UniqueID))]);
        // Hands the list its own current slot again, so that new entries are shown under the slot
        // the player was looking at.
        mRuneSelectableListWindow.SelectedSlot(mRuneSelectableListWindow.SelectedRuneSlotIndex);
        Choose([]);
    }

    private void OnSelectedRune(BindRuneData rune)
    {
        // is_check says whether the rune is in the choice already, so a second tap takes it out.
        if (rune.is_check) ClearSelectedRune(rune);
        else AddSelectedRune(rune);
    }

    private void AddSelectedRune(BindRuneData rune)
    {
        // With a full choice the tap does nothing, and the rune stays unmarked.
        if (mRuneDatas.Count >= mMaxDisassemblySelected) return;
        Choose([.. mRuneDatas, rune]);
        mRuneDisassemblyScrollList.ToEnd();
    }

    /// <summary>Shows the one that takes its place.</summary>
    private void ClearSelectedRune(BindRuneData rune)
    {
        // The place is read before the rune goes. Taking B out of A, B, C shows C, now at place 1;
        // taking out C, at place 2, is cut to 1 and shows B. With none left, Choose has already
        // cleared the detail.
        int place = mRuneDatas.IndexOf(rune);
        Choose([.. mRuneDatas.Except([rune])]);
        if (mRuneDatas.Count > 0) SelectedDetailRune(mRuneDatas[Math.Min(place, mRuneDatas.Count - 1)]);
    }

    private void SelectedDetailRune(BindRuneData rune)
    {
        mSelectedBindRuneData = rune;
        Refresh();
    }

    /// <summary>
    /// Replaces the whole choice. Callers pass a finished array, often built from mRuneDatas
    /// itself, so clearing the list here does not empty what is about to be added.
    /// </summary>
    private void Choose(BindRuneData[] runes)
    {
        // The old choice is reset before the new one is marked, so runes that are in both end up
        // marked.
        mRuneDatas.ForEach(static rune => rune.ResetOptionParam());
        mRuneDatas.Clear();
        mRuneDatas.AddRange(runes);
        mRuneDatas.ForEach(static rune => rune.is_check = true);
        mSelectedBindRuneData = mRuneDatas.LastOrDefault();
        mRuneDisassemblyScrollList.Init(mRuneDatas);
        mRuneDisassemblyScrollList.CreateContens();
        Refresh();
    }

    /// <summary>
    /// Redraws from the current choice without changing it. Taking apart needs at least one rune
    /// and enough gold for the total, where the exact sum will do.
    /// </summary>
    private void Refresh()
    {
        bool any = mRuneDatas.Count > 0;
        mRuneDatas.ForEach(rune => rune.is_selected = rune == mSelectedBindRuneData);
        mRuneSelectableListWindow.Refresh(is_equip: false);
        mRuneDisassemblyScrollList.Refresh();
        mRuneUnselectedPanel.SetActive(!any);
        mRuneDrawInfo.GameObject.SetActive(any);
        if (any) mRuneDrawInfo.SetDrawParam(mSelectedBindRuneData!);
        RuneDisassembly.ResultCalc(mRuneDatas, 0, out var materials);
        mRuneDrawDisassemblyInfo.SetParam(TotalZeny, mRuneDatas.Count, mMaxDisassemblySelected, mRuneDatas.Exists(rune => rune.Rarity > mWarningRarity), materials.Values);
        (mExecButton.Interactable, mClearButton.Interactable, mSelectAllButton.Interactable) = (any && TotalZeny <= Player.Gold, any, Addable.Any());
    }
}
