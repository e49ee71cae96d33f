namespace VIDA;

/// <summary>What floats over a unit's head: its HP, its element, and what else holds for it at the moment.</summary>
public partial class UnitGauge : Component
{
    public GradientGauge? MainGauge;
    public UnitBuffDisplay? BuffDisplay;

    /// <summary>The number of the gauge's motion that says what the gauge is used for.</summary>
    public string ModeInt = "mode";

    /// <summary>How much of the maximum is left.</summary>
    public GradientGauge? MaxGauge;

    /// <summary>What surrounds the bar and goes with it.</summary>
    public GameObject[] Frame = [];

    /// <summary>The friend who leads the unit. Their crew may look like the player's own.</summary>
    public Label? Leader;

    public GameObject? WeakTemplate;
    public GameObject? ResistTemplate;
    public GameObject? ElementIcon;
    public Image? ElementIconImage;
    public GameObject? ElementIconWeakOverlay;
    public GameObject? ElementIconResistOverlay;
    public GameObject? GoCondParent;
    public UnitGaugeCondIcon? CondBaseItem;

    private int mMode;
    private Unit? mCurrentUnit;
    private GameObject? ResistWeakPopup;

    public enum GaugeMode
    {
        Normal = 0,

        /// <summary>Shows what a skill would do.</summary>
        Attack = 1,

        /// <summary>Aimed at by a skill that does no damage.</summary>
        Target = 2,

        /// <summary>Chosen to change places.</summary>
        Change = 3,
    }

    public int Mode
    {
        get => mMode;
        set
        {
            mMode = value;
            activateHpGauge(value != (int)GaugeMode.Normal);
        }
    }

    public Unit? GetOwner() => mCurrentUnit;

    public void SetOwner(Unit unit)
    {
        mCurrentUnit = unit;
        SetElementIconImage(unit.Element);
        activateHpGauge(false);
        SetChangeIcon();
    }

    /// <summary>Shows the icon again, and with it no longer what an attack would do.</summary>
    public void ActivateElementIcon(bool resetOverlay)
    {
        if (resetOverlay) ResetElementIconOverlay();
        GameUtility.SetGameObjectActive(ElementIcon, mCurrentUnit is not { IsBreakObj: true, Element: EElement.None });
    }

    public void DeactivateElementIcon()
    {
        GameUtility.SetGameObjectActive(ElementIcon, false);
        ResetElementIconOverlay();
    }

    /// <summary>Above 0 the attack hits a weakness, below 0 it is resisted.</summary>
    public int CalcElementRate(SkillData? skill, int skillElement, int skillElementValue, int attackerElement, int attackerElementValue)
    {
        if (mCurrentUnit is null || skill is not null && skill.IsIgnoreElement()) return 0;
        var weak = UnitParam.GetWeakElement(mCurrentUnit.Element);
        var resist = UnitParam.GetResistElement(mCurrentUnit.Element);
        return Score(attackerElement) + Score(skillElement);

        int Score(int element) => element == (int)EElement.None ? 0 : element == (int)weak ? 1 : element == (int)resist ? -1 : 0;
    }

    /// <summary>Marks the icon while an attack is aimed at the unit.</summary>
    public void Focus(SkillData skill, int skillElement, int skillElementValue, int attackerElement, int attackerElementValue)
    {
        int rate = mCurrentUnit is { IsBreakObj: true } ? 0
            : CalcElementRate(skill, skillElement, skillElementValue, attackerElement, attackerElementValue);
        if (rate == 0) ResetElementIconOverlay();
        else ToggleElementIconOverlay(rate > 0);
    }

    /// <summary>Says of a hit that it met a weakness or was resisted, until the bar has run down.</summary>
    public void OnAttack(SkillData skill, int skillElement, int skillElementValue, int attackerElement, int attackerElementValue)
    {
        GameUtility.DestroyGameObject(ResistWeakPopup);
        ResistWeakPopup = null;
        if (mCurrentUnit is { IsBreakObj: true }) return;
        int rate = CalcElementRate(skill, skillElement, skillElementValue, attackerElement, attackerElementValue);
        if ((rate > 0 ? WeakTemplate : rate < 0 ? ResistTemplate : null).OrNull() is not { } template) return;
        ResistWeakPopup = Objects.Copy(template, Transform);
        ResistWeakPopup.SetActive(true);
    }

    /// <summary>Shows an icon for each bomb that the unit carries.</summary>
    /// <param name="locked">Conditions that are not to be shown yet.</param>
    public void UpdateCondIcon(EUnitCondition locked)
    {
        if (!GoCondParent || !CondBaseItem) return;
        CondBaseItem!.GameObject.SetActive(false);
        GameUtility.DestroyChildGameObjects<UnitGaugeCondIcon>(GoCondParent, [CondBaseItem.GameObject]);
        foreach (var cond in mCurrentUnit?.CondAttachments ?? [])
        {
            if (cond.Condition != EUnitCondition.Bomb || (locked & cond.Condition) != 0) continue;
            if (!cond.IsFailCondition() || !mCurrentUnit!.IsUnitCondition(cond.Condition)) continue;
            var icon = Objects.Copy(CondBaseItem, GoCondParent!.Transform);
            icon.SetCond(cond);
            icon.GameObject.SetActive(true);
        }
    }

    protected override void Awake()
    {
        GameUtility.SetGameObjectActive(WeakTemplate, false);
        GameUtility.SetGameObjectActive(ResistTemplate, false);
        DeactivateElementIcon();
    }

    protected override void Update()
    {
        if (ModeInt.Length > 0) this.Get<Animator>()?.SetInt(ModeInt, mMode);
        ActivateElementIcon(false);
        if (ResistWeakPopup && MainGauge.OrNull() is not { IsAnimating: true })
        {
            Objects.Destroy(ResistWeakPopup);
            ResistWeakPopup = null;
        }
        ChangeIconInTurn();
    }

    // Things that can be broken show their bar only while somebody deals with them.
    private void activateHpGauge(bool active)
    {
        if (mCurrentUnit is not { IsBreakObj: true }) return;
        GameUtility.SetGameObjectActive(MainGauge, active);
        GameUtility.SetGameObjectActive(MaxGauge, active);
        GameUtility.EnableBehaviour<Image>(this, active);
        foreach (var part in Frame) part.SetActive(active);
        if (!ElementIcon || mCurrentUnit.Element == EElement.None) return;
        foreach (var image in ElementIcon!.AllInChildren<Image>(inactive: true)) image.Enabled = active;
    }

    private void SetElementIconImage(EElement element)
    {
        if (!ElementIcon || !ElementIconImage) return;
        ElementIconImage!.Sprite = GameSettings.Instance.Elements_IconSmall.ElementAtOrDefault((int)element);
        ResetElementIconOverlay();
    }

    private void ToggleElementIconOverlay(bool weak)
    {
        GameUtility.SetGameObjectActive(ElementIconWeakOverlay, weak);
        GameUtility.SetGameObjectActive(ElementIconResistOverlay, !weak);
    }

    private void ResetElementIconOverlay()
    {
        GameUtility.SetGameObjectActive(ElementIconWeakOverlay, false);
        GameUtility.SetGameObjectActive(ElementIconResistOverlay, false);
    }
}
