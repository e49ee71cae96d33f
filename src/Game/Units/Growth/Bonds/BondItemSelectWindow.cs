/*
 * Lets the player decide how many shards to give for the next level of the bond chosen in BondTop.
 * Initialize reads the level's needs, starts from the numbers of BondData.ChoosePieces and opens
 * the first friend's page; ChangePage then points mPieces at that friend's usable entries. The
 * counts live in those shared BondUsePiece objects, so edits on a page need no copying back to
 * mBondLvUpMaterials. A change of a count ends in Refresh, which redraws tabs, rows, warning and
 * buttons. The confirm window and the level-up request read the result through Instance, so this
 * window must still exist then.
 */
namespace VIDA;

/// <summary>Chooses the shards for a bond's next level. Each friend has a page, with its own shards and what stands in for them.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_INPUT_OK, "決定ボタン", PinTypes.Input)]
[Pin(PIN_INPUT_MAX, "最大ボタン", PinTypes.Input)]
[Pin(PIN_INPUT_CLEAR, "クリアボタン", PinTypes.Input)]
[Pin(PIN_OUT_QUEST, "入手クエストが選択された", PinTypes.Output)]
[Pin(PIN_OUTPUT_OK, "決定", PinTypes.Output)]
[Pin(PIN_OUTPUT_ERROR_GO_HOME, "エラー", PinTypes.Output)]
public class BondItemSelectWindow : Popup
{
    public const string PATH = "UI/Bond/BondItemSelect", BOND_CAUTION_TEXT = "sys.BOND_CAUTION_TEXT";
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_OK = 11, PIN_INPUT_MAX = 31, PIN_INPUT_CLEAR = 41;
    public const int PIN_OUT_QUEST = 104, PIN_OUTPUT_OK = 111, PIN_OUTPUT_ERROR_GO_HOME = 199;

    public BondSelectUnitData mUnitTemplete;
    public UnitLevelUpListItem mItemTemplete;

    /// <summary>What the level takes besides shards.</summary>
    public GrowthRow ItemIcon;
    public Label Gains, HaveItemCautionText, Cost, QuestTitle;
    public DropQuestList Quests;
    public VIDA_Button OkButton, UseMaxButton, UseClearButton;

    /// <summary>How many shards each friend has to give, or others for it.</summary>
    private Dictionary<string, int> ItemNeedNumList = [];
    private List<BondLvUpMaterials> mBondLvUpMaterials = [];
    private List<BondSelectUnitData> UnitList = [];
    private List<UnitLevelUpListItem> PieceItemList = [];
    private List<BondUsePiece> mPieces = [];
    private BondLvUpMaterials CurrentUnitPage;

    /// <summary>What filling up may take.</summary>
    private List<string> checkItemList = [];
    /// <summary>
    /// Set by Initialize. NeedItems and Refresh read it, so neither may be used before the init pin
    /// has succeeded.
    /// </summary>
    private BondGroupBuffDetaillParam mLevel;

    public static BondItemSelectWindow? Instance { get; private set; }

    /// <summary>What is given for each friend.</summary>
    public IReadOnlyList<BondLvUpMaterials> BondLvUpMaterials => mBondLvUpMaterials;

    /// <summary>What the level takes besides gold and shards.</summary>
    public IEnumerable<(string Iname, int Num)> NeedItems => mLevel.NeedItems;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Initialize(); break;
            // Usability is asked again here, because a page picks its usable entries only when it
            // is opened and one may have run out since.
            case PIN_INPUT_OK: Fire(IsExpired() ? PIN_OUTPUT_ERROR_GO_HOME : PIN_OUTPUT_OK); break;
            case PIN_INPUT_MAX:
                Fill();
                Refresh();
                break;
            case PIN_INPUT_CLEAR:
                // Empties only the page in view; what the other friends were given stays.
                foreach (var piece in mPieces) piece.num = 0;
                Refresh();
                break;
        }
    }

    public JSON_BondLvUpMaterials[] GetMaterialList() =>
        [.. mBondLvUpMaterials.Select(static friend => new JSON_BondLvUpMaterials { iname = friend.iname, mats = friend.GetJsonBondUsePieceList() })];

    protected override void Awake()
    {
        base.Awake();
        Instance = this;
        Quests.OnQuestChosen = () =>
        {
            Close();
            Fire(PIN_OUT_QUEST);
        };
    }

    protected override void OnDestroy()
    {
        // A newer window may already have put itself here in Awake, and an older one that goes
        // later must not clear it.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    private void Initialize()
    {
        if (BondTop.Instance!.SelectBondGroup is not { IsOpenPropperTerm: true, NextLevel: { } next })
        {
            Fire(PIN_OUTPUT_ERROR_GO_HOME);
            return;
        }
        mLevel = next;
        // Needs for units that the master data lacks are dropped; a level without a piece list
        // gives no friends at all.
        var needs = (mLevel.GetBondPieceParam?.Materials ?? []).FindAll(static need => Master.ContainsUnitID(need.UnitIname));
        // A unit may be named only once, since ToDictionary throws on a second entry with the same
        // key.
        ItemNeedNumList = needs.ToDictionary(static need => need.UnitIname, static need => need.Num);
        mBondLvUpMaterials = BondData.ChoosePieces(needs, out _); // as the player has just been told
        checkItemList = [.. PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOND_CHECK_ITEM)!.Split(',', StringSplitOptions.RemoveEmptyEntries)];
        ItemIcon.Repeat(NeedItems, static (row, item) => row.ShowNeed(Master.GetItemParam(item.Iname)!, item.Num));
        Gains.Text = mLevel.Expr;
        Cost.Text = Written.Number(mLevel.NeedGoldNum);
        UnitList = mUnitTemplete.Repeat(mBondLvUpMaterials, (tab, friend) => tab.mButton.AddListener(_ => ChangePage(friend)));
        if (mBondLvUpMaterials.Count > 0) ChangePage(mBondLvUpMaterials[0]);
        else Refresh();
    }

    /// <summary>Whether something that was chosen has run out while the window was open.</summary>
    private bool IsExpired() => mBondLvUpMaterials.Exists(static friend => friend.mats.Exists(static piece => piece is { num: > 0, IsUsable: false }));

    private void ChangePage(BondLvUpMaterials current_unit)
    {
        CurrentUnitPage = current_unit;
        mPieces = current_unit.mats.FindAll(static piece => piece.IsUsable);
        PieceItemList = mItemTemplete.Repeat(mPieces, (row, piece) =>
        {
            row.Count.Unit = piece.rate;
            row.Count.OnChange = count => OnSelectUseNumChanged(piece, count);
            row.CheckUseMax.IsOn = checkItemList.Contains(piece.iname);
            row.CheckUseMax.Changed.Add(isOn => OnCheckToggle(isOn, piece));
            row.Item.OnClick(() => ShowQuests(piece));
        });
        ShowQuests(mPieces[0]);
        Refresh();
    }

    private void ShowQuests(BondUsePiece piece)
    {
        var item = Master.GetItemParam(piece.iname)!;
        QuestTitle.Text = LocalizedText.Get("sys.UE_WHERE_FOUND", item.name);
        Quests.RefreshGainedQuests(item);
    }

    /// <summary>Whatever won't keep comes first, then the friend's own shards, and then what stands in for them.</summary>
    private void Fill()
    {
        // Zeroed first, because MostOf subtracts what the other things on this page already cover,
        // and old numbers would shrink the new ones.
        foreach (var piece in mPieces) piece.num = 0;
        // False sorts before true, so the two negated tests put limited things and then the
        // friend's own shard in front. Ties go to the lower rate, then to the larger stock left.
        var order = from piece in mPieces
                    where checkItemList.Contains(piece.iname)
                    orderby !Master.GetItemParam(piece.iname)!.IsLimited, piece != CurrentUnitPage.mats[0], piece.rate, CanUseItemNum(piece) descending
                    select piece;
        foreach (var piece in order) piece.num = MostOf(piece);
    }

    private void OnCheckToggle(bool isCheck, BondUsePiece piece)
    {
        // The list goes by item and not by friend, so a tick holds on the page of each friend that
        // can use the item.
        if (isCheck) checkItemList.Add(piece.iname);
        else checkItemList.RemoveAll(other => other == piece.iname);
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_BOND_CHECK_ITEM, string.Join(',', checkItemList), true);
        UseMaxButton.Interactable = IsCheckBox();
    }

    private void OnSelectUseNumChanged(BondUsePiece piece, int count)
    {
        // Rounded down to whole shards: at rate 5, a count of 12 becomes 10. Refresh then writes
        // the corrected number back to the row.
        piece.num = Math.Clamp(count / piece.rate * piece.rate, 0, MostOf(piece));
        Refresh();
    }

    /// <summary>As many as the friend still needs and no other friend has.</summary>
    private int MostOf(BondUsePiece piece)
    {
        // Missing shards times the rate gives items: with 10 needed, 4 covered by the rest and
        // rate 3, 18 are wanted. A stock of 14 is cut to 12, as the last 2 make no shard, and 12
        // is the result.
        int wanted = (ItemNeedNumList[CurrentUnitPage.iname] - IsPieceCount(piece.iname)) * piece.rate;
        return Math.Min(wanted, CanUseItemNum(piece) / piece.rate * piece.rate);
    }

    /// <summary>How many shards of the friend are covered by all things but one.</summary>
    private int IsPieceCount(string pname) => CurrentUnitPage.TotalPieceNum(pname);

    /// <summary>What is left of the player's when the other friends have theirs.</summary>
    private int CanUseItemNum(BondUsePiece piece) => Player.GetItemAmount(piece.iname) - IsTotalPieceNum(piece.iname, CurrentUnitPage.iname);

    /// <summary>How many of a thing are given for all friends but one.</summary>
    private int IsTotalPieceNum(string iname, string ename) => mBondLvUpMaterials.Where(friend => friend.iname != ename).Sum(friend => friend.ItemTotalNum(iname));

    private bool IsLvUpMaterials(BondLvUpMaterials friend) => friend.TotalPieceNum("") >= ItemNeedNumList[friend.iname];

    /// <summary>
    /// Gold is left to Refresh, which tests it first. A level that asks for no shards passes the
    /// first test, as TrueForAll holds for an empty list.
    /// </summary>
    private bool IsLvUp() => mBondLvUpMaterials.TrueForAll(IsLvUpMaterials) && NeedItems.All(static item => Player.GetItemAmount(item.Iname) >= item.Num);

    private bool IsCheckBox() => PieceItemList.Exists(static row => row.CheckUseMax.IsOn);

    private void Refresh()
    {
        // Zip pairs by position, so UnitList must keep the order of mBondLvUpMaterials from which
        // it was built; the same goes for PieceItemList and mPieces below.
        foreach (var (tab, friend) in UnitList.Zip(mBondLvUpMaterials))
            tab.Refresh(Master.GetItemParam(friend.mats[0].iname)!, friend.TotalPieceNum(""), ItemNeedNumList[friend.iname], friend == CurrentUnitPage);
        foreach (var (row, piece) in PieceItemList.Zip(mPieces))
        {
            row.Item.Show(Master.GetItemParam(piece.iname)!);
            string owned = LocalizedText.Get("sys.BOND_FRAGMENT_PLAYER_AMOUNT", CanUseItemNum(piece));
            GameUtility.SetText(row.Item.Detail, piece.rate > 1 ? $"{owned} · {LocalizedText.Get(BOND_CAUTION_TEXT, piece.rate)}" : owned);
            int most = MostOf(piece);
            // The upper end is never below the number already given, even if less is allowed now.
            row.Count.Show(piece.num, Math.Max(most, piece.num), most > piece.num);
        }
        // Lack of gold is told first, and a full choice clears the text. Otherwise it tells
        // whether the player has enough and need only choose, or is short.
        HaveItemCautionText.Text = Player.Gold < mLevel.NeedGoldNum ? LocalizedText.Get("sys.GOLD_NOT_ENOUGH") : IsLvUp() ? ""
            : LocalizedText.Get(BondData.IsLevelUpMaterialEnough(mLevel) ? "sys.BOND_CHOOSE" : "sys.ITEM_NOT_ENOUGH");
        // The warning is the gate: any text in it locks the button, so a new message above also
        // blocks the level-up.
        OkButton.Interactable = HaveItemCautionText.Text == "";
        UseMaxButton.Interactable = IsCheckBox();
    }
}

/// <summary>The way to a friend's page, with the shards that are given for it against those that it takes.</summary>
public class BondSelectUnitData : Component
{
    public GrowthRow mItem;
    public GameObject mItemsSelect, mItemsCheck;
    public VIDA_Button mButton;

    public void Refresh(ItemParam item, int given, int need, bool isSelect)
    {
        mItem.Show(item, Written.Of(given, need));
        // Meeting the need exactly is enough: 10 of 10 gets EnoughColor and the tick, 9 of 10 gets
        // ShortColor.
        mItem.Amount!.Color = given < need ? mItem.ShortColor : mItem.EnoughColor;
        mItemsSelect.SetActive(isSelect);
        mItemsCheck.SetActive(given >= need);
    }
}
