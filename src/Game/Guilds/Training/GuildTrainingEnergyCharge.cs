namespace VIDA;

/// <summary>Chooses the gold and the food that refill the training ground's energy.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_CONFIRM, "回復実行確認", PinTypes.Input, 2)]
[Pin(PIN_CLEAR, "選択クリア", PinTypes.Input, 3)]
[Pin(PIN_FILL, "MAX自動計算", PinTypes.Input, 11)]
[Pin(PIN_REQUEST, "回復API呼び出し", PinTypes.Output, 101)]
[Pin(PIN_ERROR, "予期せぬエラー検知", PinTypes.Output, 901)]
public class GuildTrainingEnergyCharge : GuildScreen<GuildTrainingEnergyCharge>
{
    public const int PIN_INIT = 1, PIN_CONFIRM = 2, PIN_CLEAR = 3, PIN_FILL = 11, PIN_REQUEST = 101, PIN_ERROR = 901;
    public const string GOLD_NAME_KEY = "guild_training_gold";

    public EnergyChargeRow mContentGold, mContent;
    public Button mDecideBtn, mMaxBtn;

    /// <summary>Two gauges over each other: the energy that there is, and behind it what there will be.</summary>
    public Slider mBeforeBar, mAfterBar;
    public Label mEnergyNowTxt, mEnergyMaxTxt;
    public Color TextColorBlue, TextColorRed;

    private readonly List<(EnergyChargeData Way, EnergyChargeRow Row)> mEnergyChagerData = [];
    private int mEnergyNow, mEnergyMax;

    private IEnumerable<EnergyChargeData> Ways => mEnergyChagerData.Select(static row => row.Way);
    private int Missing => Math.Max(0, mEnergyMax - mEnergyNow);

    public override void Activated(int pinID)
    {
        if (GuildTrainingWindow.Instance is not { } ground)
        {
            Fire(PIN_ERROR);
            return;
        }
        (mEnergyNow, mEnergyMax) = (ground.GetNowEnergy(), ground.GetMaxEnergy());
        if (pinID == PIN_INIT) Initialize();
        if (pinID is PIN_CLEAR or PIN_FILL) mEnergyChagerData.ForEach(static row => row.Way.UseNum = 0);
        if (pinID == PIN_FILL) Fill(mEnergyChagerData.Where(static row => row.Row.MaxCheckToggle.IsOn).Select(static row => row.Way), Missing);
        UpdateViewAndBtn();
        if (pinID != PIN_CONFIRM) return;
        if (GetSelectEnergyTotal() <= Missing) Fire(PIN_REQUEST);
        else Ask(LocalizedText.Get("sys.GUILD_TRAINING_ENERGY_OVER_CHARGE"), () => Fire(PIN_REQUEST));
    }

    public int GetSelectGold() => Ways.Sum(static way => way.UseGoldNum);

    public Json_GuildTrainingAdd[] GetSelectItems() =>
        [.. Ways.Where(static way => way is { IsGold: false, UseNum: > 0 }).Select(static way => new Json_GuildTrainingAdd { iname = way.ItemIname, num = way.UseNum })];

    public int GetSelectEnergyTotal() => Ways.Sum(static way => way.GetSelectEnergyNum);

    /// <summary>Takes as much as fits, the richest first. What is still missing then comes from whichever way wastes least.</summary>
    public static void Fill(IEnumerable<EnergyChargeData> allowed, int need)
    {
        var ways = allowed.Where(static way => way.EnergyValue > 0).OrderByDescending(static way => way.EnergyValue).ToList();
        foreach (var way in ways) need -= (way.UseNum = Math.Min(way.Affordable, need / way.EnergyValue)) * way.EnergyValue;
        if (ways.Where(way => way.UseNum + way.For(need) <= way.Affordable).MinBy(way => way.For(need) * way.EnergyValue) is { } last) last.UseNum += last.For(need);
    }

    protected override void OnDestroy()
    {
        var ticked = mEnergyChagerData.Where(static row => row.Row.MaxCheckToggle.IsOn).Select(static row => row.Way.ItemIname);
        if (mEnergyChagerData.Count > 0) PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_GUILD_TRAINING_MAX_CHECK, string.Join('|', ticked), IsSave: true);
    }

    private void Initialize()
    {
        string[] ticked = PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_GUILD_TRAINING_MAX_CHECK, GOLD_NAME_KEY)!.Split('|');
        mContentGold.GameObject.SetActive(Rules.OneEnergyGoldCost > 0);
        if (Rules.OneEnergyGoldCost > 0) Add(new(GOLD_NAME_KEY, 1, Player.Gold, Rules.OneEnergyGoldCost), mContentGold);
        var larder = (Hub.MasterParam.GetGuildTrainingEnergyItems ?? []).Select(static food => (Item: Player.FindItemDataByItemID(food.ItemIname), food.AddEnergyVal));
        mContent.GameObject.Repeat(larder.Where(static food => food is { Item.Num: > 0, AddEnergyVal: > 0 }), (row, food) =>
        {
            DataSource.Bind(row, food.Item);
            Add(new(food.Item!.ItemID!, food.AddEnergyVal, food.Item.Num), row.Get<EnergyChargeRow>()!);
        });

        void Add(EnergyChargeData way, EnergyChargeRow row)
        {
            mEnergyChagerData.Add((way, row));
            row.EnergyTitleTxt.Text = way.IsGold
                ? LocalizedText.Get("sys.GUILD_TRAINING_ENERGYCHARGE_USE_COIN_VALUE", way.GoldCost)
                : LocalizedText.Get("sys.GUILD_TRAINING_ENERGYCHARGE_USE_ITEM_VALUE");
            row.EnergyValueTxt.Show(way.EnergyValue);
            (row.Slider.Max, row.MaxCheckToggle.IsOn) = (Math.Min(way.For(Missing), way.Affordable), ticked.Contains(way.ItemIname));
            row.Slider.Changed.Add(count => OnSelectUseNumChanged(way, (int)count));
            row.PlusBtn.Clicked.Add(() => OnSelectUseNumChanged(way, way.UseNum + 1));
            row.MinusBtn.Clicked.Add(() => OnSelectUseNumChanged(way, way.UseNum - 1));
            row.MaxCheckToggle.Changed.Add(_ => UpdateViewAndBtn());
        }
    }

    private void OnSelectUseNumChanged(EnergyChargeData way, int wanted)
    {
        if (wanted == way.UseNum) return;
        int need = Missing - GetSelectEnergyTotal() + way.GetSelectEnergyNum;
        way.Choose(wanted, need);
        UpdateViewAndBtn();
    }

    private void UpdateViewAndBtn()
    {
        int chosen = GetSelectEnergyTotal();
        (mBeforeBar.Value, mAfterBar.Value) = (mEnergyNow / (float)mEnergyMax, (mEnergyNow + chosen) / (float)mEnergyMax);
        mEnergyMaxTxt.Show(mEnergyMax);
        mEnergyNowTxt.Show(mEnergyNow + chosen);
        mEnergyNowTxt.Color = chosen > Missing ? TextColorRed : TextColorBlue;
        foreach (var (way, row) in mEnergyChagerData)
        {
            row.UseNumTxt.Show(way.IsGold ? way.UseGoldNum : way.UseNum);
            (row.PlusBtn.Interactable, row.MinusBtn.Interactable) = (way.UseNum < way.Affordable && chosen < Missing, way.UseNum > 0);
            (row.Slider.Max, row.Slider.Value) = (Math.Max(row.Slider.Max, way.UseNum), way.UseNum);
        }
        mMaxBtn.Interactable = Missing > 0 && mEnergyChagerData.Exists(static row => row.Row.MaxCheckToggle.IsOn);
        mDecideBtn.Interactable = chosen > 0;
    }

    /// <summary>One way of paying. Gold counts in the energy that it buys.</summary>
    /// <param name="Amount">What the player has of it.</param>
    public sealed record EnergyChargeData(string ItemIname, int EnergyValue, int Amount, int GoldCost = 0)
    {
        public int UseNum { get; set; }
        public bool IsGold => GoldCost > 0;
        public int UseGoldNum => UseNum * GoldCost;
        public int GetSelectEnergyNum => UseNum * EnergyValue;
        public int Affordable => IsGold ? Amount / GoldCost : Amount;

        /// <summary>Takes no more than helps. What others have since made needless may stay, but doesn't grow.</summary>
        /// <param name="need">The energy that the other ways leave missing.</param>
        public void Choose(int wanted, int need) => UseNum = Math.Clamp(wanted, 0, need > 0 ? Math.Min(Affordable, For(need)) : UseNum);

        /// <summary>How many it takes to bring at least so much energy.</summary>
        public int For(int energy) => (Math.Max(energy, 0) + EnergyValue - 1) / EnergyValue;
    }
}

public class EnergyChargeRow : Component
{
    public Slider Slider;
    public Button PlusBtn, MinusBtn;
    public Label EnergyTitleTxt, EnergyValueTxt, UseNumTxt;

    /// <summary>Filling up may use this row.</summary>
    public Toggle MaxCheckToggle;
}
