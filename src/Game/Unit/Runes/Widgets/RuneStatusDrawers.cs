/*
 * Fills the widgets that show a rune's values and a unit's completed sets. RuneDrawInfo has one
 * base row and a list of evolution rows, which it repeats from mEvoStateOne when first given a
 * rune. It passes the rune to each row, which draws its own numbers and gauge, and a tap on a row
 * comes back as an index through OnRowSelected. The set list words its entries with
 * RuneDrawInfo.Describe.
 */
namespace VIDA;

/// <summary>One value of a rune, with a gauge of how well it was rolled. Without a value it is locked.</summary>
public class RuneDrawEvoStateOneSetting : Component
{
    public StatusList mEvoStatusList;
    public GameObject mEvoStatusLock, mFrame;
    public Slider mEvoStatusGauge;
    public VIDA_Button Button;
    public float mAnimTime = 1;

    /// <summary>What the value shall become, and a mark once it is that.</summary>
    public Label? Aim;
    public GameObject? Reached;

    /// <summary>
    /// mPercentage is where the gauge ends, mStartPercentage where its animation begins. Update
    /// rests until StartGaugeAnim resets mTime.
    /// </summary>
    private float mPercentage, mStartPercentage, mTime = float.MaxValue;

    /// <summary>Tells what enhancements have added besides.</summary>
    public void SetBase(RuneData rune)
    {
        BaseStatus? add = null, scale = null, firstAdd = null, firstScale = null;
        rune.CreateBaseStatusFromBaseParam(ref add, ref scale, true);
        rune.CreateBaseStatusFromOnlyBaseParam(ref firstAdd, ref firstScale, true);
        // Sets lock, button and gauge from the full value. The list is written again below, this
        // time with base and bonus apart.
        SetStatus(add, scale, rune.PowerPercentageFromBaseParam());
        // A missing status becomes an empty one, so that the subtraction always has two sides. A
        // total of 120 with 100 from the base alone leaves 20 as the bonus.
        var (first, firstPercent, more, morePercent) = (firstAdd ?? new(), firstScale ?? new(), add ?? new(), scale ?? new());
        more.Sub(first);
        morePercent.Sub(firstPercent);
        mEvoStatusList.SetValues_TotalAndBonus(first, firstPercent, first, firstPercent, more, morePercent, more, morePercent);
    }

    /// <summary>
    /// The index counts evolutions from 0. If the rune fills in neither add nor scale, the row ends
    /// up locked.
    /// </summary>
    public void SetEvo(RuneData rune, int index)
    {
        BaseStatus? add = null, scale = null;
        rune.CreateBaseStatusFromEvoParam(index, ref add, ref scale, true);
        SetStatus(add, scale, rune.PowerPercentageFromEvoParam(index));
    }

    public void SetAim(string text, bool isReached)
    {
        GameUtility.SetText(Aim, text);
        GameUtility.SetGameObjectActive(Reached, isReached);
    }

    public void SetShowFrame(bool show) => mFrame.SetActive(show);

    /// <summary>
    /// Call this after SetBase or SetEvo, which set the end value. The slider jumps to the start at
    /// once, so the end value doesn't show before the first Update.
    /// </summary>
    public void StartGaugeAnim(float from = 0) => (mStartPercentage, mTime, mEvoStatusGauge.Value) = (from, 0, from);

    protected override void Update()
    {
        if (mTime >= mAnimTime) return;
        mTime += Clock.Delta;
        mEvoStatusGauge.Value = float.Lerp(mStartPercentage, mPercentage, Math.Min(mTime / mAnimTime, 1));
    }

    /// <summary>
    /// Locked means that both parts are null; a value with only a flat or only a scaled part is
    /// open. A locked row can't be tapped either. The percentage is also kept as the end of a later
    /// animation.
    /// </summary>
    private void SetStatus(BaseStatus? add, BaseStatus? scale, float percentage)
    {
        bool isLocked = add is null && scale is null;
        mEvoStatusLock.SetActive(isLocked);
        mEvoStatusGauge.GameObject.SetActive(!isLocked);
        Button.Interactable = !isLocked;
        mEvoStatusList.SetValues(add ?? new BaseStatus(), scale ?? new BaseStatus());
        mEvoStatusGauge.Value = mPercentage = percentage;
    }
}

/// <summary>All that there is to say of a rune: picture, name, values and set.</summary>
public class RuneDrawInfo : Component
{
    /// <summary>The row of the value that a rune comes with; those of its evolutions count from 0.</summary>
    public const int BaseRow = -1;

    public RuneIcon mRuneIcon;
    public Label mRuneName, mSetEffect;
    public RuneDrawEvoStateOneSetting mBaseState, mEvoStateOne;

    private List<RuneDrawEvoStateOneSetting> mRuneEvoStatusList = [];

    public Action<int>? OnRowSelected { get; set; }

    /// <summary>What a set gives, so many times over.</summary>
    public static string Describe(RuneSetEff effect, int times = 1) => string.Join(", ", effect.state.Select(state =>
        $"{LocalizedText.Get("sys." + state.type)} +{state.vone * times}{(state.calc == SkillParamCalcTypes.Scale ? "%" : "")}"));

    /// <summary>
    /// Evolution rows exist only after the first SetDrawParam; before that, or past the last row,
    /// the list throws.
    /// </summary>
    public RuneDrawEvoStateOneSetting Row(int index) => index == BaseRow ? mBaseState : mRuneEvoStatusList[index];

    public void SetDrawParam(BindRuneData entry)
    {
        // An entry without a rune or item leaves the earlier content standing.
        if (entry.Rune is not { Item: { } item } rune) return;
        // The rows are made once and then refilled. Their number comes from master data, not from
        // the rune, so one row list serves runes at any stage.
        if (mRuneEvoStatusList.Count == 0) CreateRows();
        mRuneIcon.Setup(entry);
        mRuneName.Text = item.name;
        mSetEffect.Text = rune.RuneParam?.RuneSetEff is { state.Length: > 0 } set ? LocalizedText.Get("sys.RUNE_SET_EFFECT", set.cost, set.name, Describe(set)) : "";
        mBaseState.SetBase(rune);
        foreach (var (i, row) in mRuneEvoStatusList.Index()) row.SetEvo(rune, i);
    }

    /// <summary>
    /// Null matches no index and so clears all frames. The loop starts at BaseRow, which brings the
    /// base row under the same rule.
    /// </summary>
    public void ShowFrame(int? index)
    {
        for (int i = BaseRow; i < mRuneEvoStatusList.Count; i++) Row(i).SetShowFrame(i == index);
    }

    private void CreateRows()
    {
        // OnRowSelected is read at the tap, so a handler may be set or replaced after the rows
        // exist.
        Popup.Bind(mBaseState.Button, () => OnRowSelected?.Invoke(BaseRow));
        mRuneEvoStatusList = mEvoStateOne.Repeat(Enumerable.Range(0, GameManager.Instance.MasterParam.FixParam.RuneMaxEvoNum), (row, i) =>
        {
            row.GameObject.Name = $"Awakened {i + 1}";
            Popup.Bind(row.Button, () => OnRowSelected?.Invoke(i));
        });
    }
}

/// <summary>The sets that a unit's runes complete. One that is complete twice gives twice as much.</summary>
public class RuneDrawEbaleSetEff : Component
{
    public GrowthRow mSetEffStatusList;
    public GameObject mSetEffParentOff;

    public void SetData(UnitData unit)
    {
        var effects = RuneUtility.GetEnableRuneSetEffects(unit.EquipRunes) ?? [];
        mSetEffParentOff.SetActive(effects.Count == 0);
        // CountBy merges equal effects: [A, A, B] gives A with 2 and B with 1, so a state of A
        // worth 5 reads +10.
        mSetEffStatusList.Repeat(effects.CountBy(static effect => effect), static (row, set) => row.Show(null, set.Key.name, RuneDrawInfo.Describe(set.Key, set.Value)));
    }
}
