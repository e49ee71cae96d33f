/*
 * Lets the player choose runes, see what taking them apart costs and yields, and send the request.
 * Changes to the choice go through Choose, which rebuilds the list of chosen icons and ends in
 * Refresh; Refresh alone redraws totals, materials, details and buttons. After a successful
 * request, Restock reloads the runes on offer and the effect window shows grade and rewards.
 */
namespace VIDA;

/// <summary>Takes runes apart. Favourites and worn runes are not on offer.</summary>
public class RuneDisassemblyWindow : Popup
{
    public const string PATH = "UI/Rune/RuneDisassemblyWindow";

    public RuneSelectableListWindow mRuneSelectableListWindow;

    /// <summary>The chosen runes, in the order of choosing. A tap shows one of them.</summary>
    public ContentController mRuneDisassemblyScrollList;
    public RuneDrawInfo mRuneDrawInfo;
    public GameObject mRuneUnselectedPanel, mTextRarityWarning;
    public Label mTextZeny, mTextSelectedNum;
    public GrowthRow Material;
    public VIDA_Button mExecButton, mClearButton, mSelectAllButton;

    /// <summary>Takes the rune on show out of the choice.</summary>
    public VIDA_Button mResetButton;
    public int mWarningRarity = 5, mMaxDisassemblySelected = 99;
    public FlowNode_ReqRuneDisassembly Request;

    /// <summary>
    /// The choice in order. A rune in it carries is_check, which the selectable list and Addable
    /// rely on.
    /// </summary>
    private readonly List<BindRuneData> mRuneDatas = [];
    private List<RuneIconParam> mChosenRows = [];
    /// <summary>
    /// The rune shown in detail; null while nothing is chosen.
    /// </summary>
    private BindRuneData? mSelectedBindRuneData;

    /// <summary>
    /// Runes from the list that are not yet chosen, as far as there is room: with 95 chosen of 99,
    /// at most 4. It is evaluated anew at each use.
    /// </summary>
    private IEnumerable<BindRuneData> Addable => mRuneSelectableListWindow.GetRunes().Where(static rune => !rune.is_check).Take(mMaxDisassemblySelected - mRuneDatas.Count);

    /// <summary>
    /// Gold to be paid for the whole choice. Refresh allows execution only if the player has at
    /// least this much.
    /// </summary>
    private int Cost => mRuneDatas.Sum(static rune => rune.DisassemblyZeny);

    protected override void Start()
    {
        (mRuneSelectableListWindow.OnSelected, mRuneSelectableListWindow.OnNarrowed) = (OnSelectedRune, Refresh);
        Bind(mSelectAllButton, () => Choose([.. mRuneDatas, .. Addable]));
        Bind(mClearButton, () => Choose([]));
        Bind(mResetButton, () => LeaveOut(mSelectedBindRuneData!));
        Bind(mExecButton, () => UIUtility.ConfirmBox(LocalizedText.Get("sys.RUNE_DISASSEMBLY_MESSAGE", mRuneDatas.Count, Cost), _ => Execute(), null));
        Restock();
    }

    /// <summary>
    /// Used at the start and after each disassembly. It builds new entries from the player's runes,
    /// so the old choice has to be emptied with them.
    /// </summary>
    private void Restock()
    {
        mRuneSelectableListWindow.Initialize([.. Player.Runes.Values.Where(static rune => !rune.favorite && rune.GetOwner(true) is null).Select(static rune => new BindRuneData(rune.UniqueID))]);
        mRuneSelectableListWindow.Rebuild(keepPlace: false);
        Choose([]);
    }

    /// <summary>
    /// A tap toggles: a chosen rune leaves the choice, another joins at the end. At the maximum,
    /// further runes are ignored.
    /// </summary>
    private void OnSelectedRune(BindRuneData rune)
    {
        if (rune.is_check) LeaveOut(rune);
        else if (mRuneDatas.Count < mMaxDisassemblySelected) Choose([.. mRuneDatas, rune]);
    }

    /// <summary>Shows the one that takes its place.</summary>
    private void LeaveOut(BindRuneData rune)
    {
        // The place is read before Choose changes the list. From A, B, C, leaving out B shows C;
        // leaving out C gives place 2, which Min turns into 1, so B is shown.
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
    /// Replaces the whole choice and shows its last rune. Pass an array of its own, as the callers
    /// do: mRuneDatas is emptied before the argument is read.
    /// </summary>
    private void Choose(BindRuneData[] runes)
    {
        // The old choice is reset before the new one is marked, so runes in both end up with
        // is_check set.
        mRuneDatas.ForEach(static rune => rune.ResetOptionParam());
        mRuneDatas.Clear();
        mRuneDatas.AddRange(runes);
        mRuneDatas.ForEach(static rune => rune.is_check = true);
        mSelectedBindRuneData = mRuneDatas.LastOrDefault();
        var source = new ContentSource();
        mChosenRows = mRuneDatas.ConvertAll(rune => new RuneIconParam(rune, SelectedDetailRune));
        source.SetTable([.. mChosenRows]);
        // Passing the current anchor position keeps the scroll place when the list is rebuilt.
        mRuneDisassemblyScrollList.Initialize(source, mRuneDisassemblyScrollList.GetAnchorePos());
        Refresh();
    }

    private void Refresh()
    {
        bool any = mRuneDatas.Count > 0;
        // The flags are set before the two lists are redrawn below, so that both show the same
        // selected rune.
        mRuneDatas.ForEach(rune => rune.is_selected = rune == mSelectedBindRuneData);
        mRuneSelectableListWindow.Refresh();
        mChosenRows.ForEach(static row => row.Refresh());
        mRuneUnselectedPanel.SetActive(!any);
        mRuneDrawInfo.GameObject.SetActive(any);
        if (any) mRuneDrawInfo.SetDrawParam(mSelectedBindRuneData!);
        (mTextZeny.Text, mTextSelectedNum.Text) = (Written.Number(Cost), Written.Of(mRuneDatas.Count, mMaxDisassemblySelected));
        mTextRarityWarning.SetActive(mRuneDatas.Exists(rune => rune.Rarity > mWarningRarity));
        RuneDisassembly.ResultCalc(mRuneDatas, 0, out var materials);
        Material.Repeat(materials.Values, static (row, material) => row.Show(material.item!, material.num));
        (mExecButton.Interactable, mClearButton.Interactable, mSelectAllButton.Interactable) = (any && Cost <= Player.Gold, any, Addable.Any());
    }

    private void Execute()
    {
        // The target must be set before Send. Restock waits for the answer because it empties the
        // very list handed over here.
        Request.SetTarget(mRuneDatas);
        Request.Send(() =>
        {
            Restock();
            Open<RuneDisassemblyEffectWindow>(RuneDisassemblyEffectWindow.PATH, this)?.Setup(Request.KeepResponse!);
        });
    }
}

/// <summary>How well taking runes apart went, and what it gave.</summary>
public class RuneDisassemblyEffectWindow : Popup
{
    public const string PATH = "UI/Rune/RuneDisassemblyEffect";

    public Label Grade;
    public GrowthRow mItemIcon;
    public GameObject SuccessEffect;

    /// <summary>By how well it went.</summary>
    public string[] GradeSounds = [];
    /// <summary>
    /// GradeColors and GradeSounds are indexed by the numeric value of the result, so both need an
    /// entry for each grade that can occur; a missing one throws in Setup.
    /// </summary>
    public Color[] GradeColors = [];

    public void Setup(ReqRuneDisassembly.Response response)
    {
        var result = response.GetResult();
        (Grade.Text, Grade.Color) = (LocalizedText.Get("sys.RUNE_DISASSEMBLY_" + result.ToString().ToUpperInvariant()), GradeColors[(int)result]);
        MySound.Instance.PlaySEOneShot(GradeSounds[(int)result]);
        Objects.Copy(SuccessEffect, Grade.Transform);
        mItemIcon.Repeat(response.rewards ?? [], static (row, reward) => row.Show(Hub.MasterParam.GetItemParam(reward.iname)!, reward.num));
    }
}
