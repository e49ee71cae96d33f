namespace VIDA;

// Experience items. They count at once on the copy of the artifact and on the window's own copies of the stacks.
[Pin(PIN_IN_REFRESH_EXP_ITEMS, "Refresh Exp Items", PinTypes.Input)]
[Pin(PIN_OUT_EXP_BEGIN, "AddExp Begin", PinTypes.Output)]
[Pin(PIN_OUT_EXP_END, "AddExp End", PinTypes.Output)]
public partial class ArtifactWindow
{
    public const int PIN_IN_REFRESH_EXP_ITEMS = 6, PIN_OUT_EXP_BEGIN = 151, PIN_OUT_EXP_END = 152;
    public const string ARTIFACT_EXPMAX_UI_PATH = "UI/ArtifactLevelUpWindow";

    public ExpPanel ExpPanel;
    public GrowthRow KyokaListItem;
    public VIDA_Button ExpMaxLvupBtn;
    public Label KyokaNote;
    public string KyokaSE = "";

    public List<ItemData> TmpItems { get; private set; } = [];

    public void OnArtifactBulkLevelUp(Dictionary<string, int> counts) =>
        RequestUseAddExpItem([.. TmpItems.SelectMany(item => Enumerable.Repeat(item, counts.GetValueOrDefault(item.ItemID!)))], null);

    private static string CappedText(ArtifactData artifact) => artifact.Rarity < artifact.RarityCap ? "sys.ARTI_EXPFULL1" : "sys.ARTI_EXPFULL2";

    private void RefreshKyokaList()
    {
        if (mCurrentArtifact is not { } artifact) return;
        if (!IsAhead) TmpItems = [.. Player.Items.Where(static item => item.ItemType == EItemType.ExpUpArtifact).OrderBy(static item => item.Param!.value).Select(Copy)];
        KyokaListItem.Repeat(TmpItems, (row, item) =>
        {
            row.Show(item.Param!, item.Num);
            row.OnClick(() => OnKyokaItemSelect(row, item));
        });
        KyokaNote.Text = LocalizedText.Get(artifact.Lv >= artifact.LvCap ? CappedText(artifact)
            : TmpItems.Exists(static item => item.Num > 0) ? "sys.ARTI_EXP_HELP" : "sys.ARTI_EXP_NO_ITEMS");

        static ItemData Copy(ItemData item)
        {
            var copy = new ItemData();
            copy.Setup(item.UniqueID, item.Param!, item.Num);
            return copy;
        }
    }

    private void OnKyokaItemSelect(GrowthRow row, ItemData item)
    {
        if (item.Num <= 0 || mCurrentArtifact is not { } artifact) return;
        int room = artifact.GetGainExpCap() - artifact.Exp, value = item.Param!.value;
        if (artifact.Lv >= artifact.LvCap || value <= room) RequestUseAddExpItem([item], row);
        else UIUtility.ConfirmBox(LocalizedText.Get("sys.ARTI_EXP_OVERFLOW", Written.Number(value - room), Written.Number(value)), _ => RequestUseAddExpItem([item], row), null);
    }

    private void RequestUseAddExpItem(List<ItemData> items, GrowthRow? row)
    {
        if (IsBusy || items.Count == 0 || mCurrentArtifact is not { } artifact) return;
        if (artifact.Lv >= artifact.GetLevelCap())
        {
            if (!ExpPanel.IsBusy) Refuse(CappedText(artifact));
            return;
        }
        if (!ExpPanel.IsBusy) Fire(PIN_OUT_EXP_BEGIN);
        Play(KyokaSE);
        if (mRequests.LastOrDefault() is not RequestAddExp request || request.UniqueID != artifact.UniqueID)
        {
            AddAsyncRequest(request = new RequestAddExp { UniqueID = artifact.UniqueID });
            request.Callback = www => AddExpResult(www, request);
        }
        mFlushTimer = AutoFlushRequests;
        foreach (var item in items)
        {
            request.Items.Add(item.Param!);
            artifact.GainExp(item, 1);
        }
        row?.Show(items[0].Param!, items[0].Num);
        ExpPanel.AnimateTo(artifact.Exp);
    }

    private void OnKyokaEnd()
    {
        RefreshWindow();
        Fire(PIN_OUT_EXP_END);
    }

    private void OnExpMaxOpen()
    {
        if (mCurrentArtifact is not { } artifact) return;
        if (artifact.Lv >= artifact.GetLevelCap()) Refuse(CappedText(artifact));
        else if (!TmpItems.Exists(static item => item.Num > 0)) Refuse("sys.ARTI_EXP_NO_ITEMS");
        else Popup.Open<ArtifactLevelUpWindow>(ARTIFACT_EXPMAX_UI_PATH, this)?.Init(artifact, TmpItems, OnArtifactBulkLevelUp);
    }

    private void AddExpResult(WWWResult www, RequestAddExp request)
    {
        var artifact = Player.FindArtifactByUniqueID(request.UniqueID);
        int before = artifact?.Lv ?? 0;
        if (Answer.Take<Json_PlayerDataAll>(www, ArtifactAnswer.Merge, refused: _ => Show()) is null) return;
        if (artifact != null) Player.OnArtifactStrength(artifact.ArtifactParam!.iname, request.Items.Count, before, artifact.Lv);
        Show();

        void Show()
        {
            mUnanswered--;
            if (!this || Network.IsImmediateMode) return;
            SyncArtifactData();
            if (!ExpPanel.IsBusy) RefreshWindow();
            RefreshArtifactList();
        }
    }
}
