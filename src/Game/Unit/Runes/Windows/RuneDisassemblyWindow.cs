namespace VIDA;

/// <summary>Takes runes apart. Favourites and worn runes are not on offer.</summary>
public class RuneDisassemblyWindow : Popup
{
    public const string PATH = "UI/Rune/RuneDisassemblyWindow";

    public RuneSelectableListWindow mRuneSelectableListWindow;
    public RuneDrawInfo mRuneDrawInfo;
    public GameObject mRuneUnselectedPanel, mTextRarityWarning;
    public Label mTextZeny, mTextSelectedNum;
    public GrowthRow Material;
    public VIDA_Button mExecButton, mClearButton, mSelectAllButton;
    public int mWarningRarity = 5, mMaxDisassemblySelected = 99;
    public FlowNode_ReqRuneDisassembly Request;

    private readonly List<BindRuneData> mRuneDatas = [];

    private IEnumerable<BindRuneData> Addable => mRuneSelectableListWindow.Runes.Where(static rune => !rune.is_check).Take(mMaxDisassemblySelected - mRuneDatas.Count);

    protected override void Start()
    {
        (mRuneSelectableListWindow.OnSelected, mRuneSelectableListWindow.OnNarrowed) = (OnSelectedRune, Refresh);
        Bind(mSelectAllButton, () => Choose([.. mRuneDatas, .. Addable]));
        Bind(mClearButton, () => Choose([]));
        Bind(mExecButton, () => UIUtility.ConfirmBox(LocalizedText.Get("sys.RUNE_DISASSEMBLY_MESSAGE"), _ => Execute(), null));
        Restock();
    }

    private void Restock()
    {
        mRuneSelectableListWindow.Initialize([.. Player.Runes.Values.Where(static rune => !rune.favorite && rune.GetOwner(true) is null).Select(static rune => new BindRuneData(rune.UniqueID))]);
        Choose([]);
    }

    private void OnSelectedRune(BindRuneData rune)
    {
        if (rune.is_check) Choose([.. mRuneDatas.Except([rune])]);
        else if (mRuneDatas.Count < mMaxDisassemblySelected) Choose([.. mRuneDatas, rune]);
    }

    private void Choose(BindRuneData[] runes)
    {
        mRuneDatas.ForEach(static rune => rune.ResetOptionParam());
        mRuneDatas.Clear();
        mRuneDatas.AddRange(runes);
        mRuneDatas.ForEach(static rune => rune.is_check = rune.is_selected = true);
        Refresh();
    }

    private void Refresh()
    {
        bool any = mRuneDatas.Count > 0;
        int cost = mRuneDatas.Sum(static rune => rune.DisassemblyZeny);
        mRuneSelectableListWindow.Refresh();
        mRuneUnselectedPanel.SetActive(!any);
        mRuneDrawInfo.GameObject.SetActive(any);
        if (any) mRuneDrawInfo.SetDrawParam(mRuneDatas[^1]);
        (mTextZeny.Text, mTextSelectedNum.Text) = (Written.Number(cost), $"{mRuneDatas.Count} / {mMaxDisassemblySelected}");
        mTextRarityWarning.SetActive(mRuneDatas.Exists(rune => rune.Rarity > mWarningRarity));
        RuneDisassembly.ResultCalc(mRuneDatas, 0, out var materials);
        Material.Repeat(materials.Values, static (row, material) => row.Show(material.item!, material.num));
        (mExecButton.Interactable, mClearButton.Interactable, mSelectAllButton.Interactable) = (any && cost <= Player.Gold, any, Addable.Any());
    }

    private void Execute()
    {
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

    public void Setup(ReqRuneDisassembly.Response response)
    {
        Grade.Text = LocalizedText.Get("sys.RUNE_DISASSEMBLY_" + response.GetResult().ToString().ToUpperInvariant());
        mItemIcon.Repeat(response.rewards ?? [], static (row, reward) => row.Show(Hub.MasterParam.GetItemParam(reward.iname)!, reward.num));
    }
}
