/*
 * Fills the plate for a unit or a trap, and opens and closes its window. A caller first picks one
 * of the Set...Action methods or SetTrick, which choose the visible forecast fields, write the
 * numbers and bind the data, and then calls Open. The unit methods end in Describe, which sets
 * mSelectedUnit; Open, the boss gauge and the gem panel all read that field. Update runs each
 * frame to hand touches to some parts and to turn over the list of ailments.
 */
namespace VIDA;

/// <summary>
/// Describes a unit or a trap on the map, and what an action will do: damage or healing, chances, ailments, and the gauge as
/// it will be.
/// </summary>
public partial class TargetPlate : Component
{
    public GameObject? NextTargetArrow;
    public GameObject? PrevTargetArrow;

    // What the action will do.
    public GameObject? AttackInfoPlate;
    public GameObject? HealValue;
    public GameObject? HealOutPut;
    public GameObject? DamageValue;
    public GameObject? DamageOutPut;
    public GameObject? CriticalRate;
    public GameObject? CriticalRateOutPut;
    public GameObject? HitRate;
    public GameObject? HitRateOutPut;

    // What things that can be broken do without.
    public GameObject? GoElement;
    public GameObject? GoLvIcon;
    public GameObject? GoLvText;
    public GameObject? GoHpGuage;
    public GameObject? GoMpGuage;
    public GameObject? GoCTGuage;

    /// <summary>Parts that take touches once the plate is fully there.</summary>
    public CanvasGroup[] CgCanTouchs = [];
    public GameObject? ProtectIcon;
    public GameObject? GimmickDescription;
    public GameObject? FlipButton;

    public StatusEffect? StatusEffects;

    private const string HideButtonEvent = "TARGET_STATUS_BUTTON_HIDE";

    /// <summary>
    /// Null after SetTrick, or when an action was set without a unit. Readers must allow for that.
    /// </summary>
    private Unit? mSelectedUnit;
    private WindowController? mWindowController;
    private CanvasGroup? mTargetCg;

    public Unit? SelectedUnit => mSelectedUnit;
    /// <summary>
    /// Looked up on first use and kept. A lookup that finds nothing is tried again at the next
    /// call, so the result may still be null.
    /// </summary>
    public WindowController? WindowController => mWindowController.OrNull() ?? (mWindowController = this.Get<WindowController>());
    public CanvasGroup? TargetCg => mTargetCg.OrNull() ?? (mTargetCg = this.Get<CanvasGroup>());

    public static void SetActive(GameObject? o, bool active) => GameUtility.SetGameObjectActive(o, active);

    public static void SetTextValue(GameObject? o, string text) => GameUtility.SetText(o, text);

    public void SetNoAction(Unit? unit, List<LogSkill.Target.CondHit>? cond_hit_lists = null)
    {
        // With no action to foretell, the plate of forecasts shows only if there are ailments to
        // list.
        ShowForecast(heal: false, damage: false, critical: false, hit: false, plate: cond_hit_lists is { Count: > 0 });
        Describe(unit, cond_hit_lists);
    }

    /// <summary>
    /// Starts the forecast afresh: the list of ailments is replaced and the damage text
    /// overwritten. AddTurnChange and TellBlows therefore have to come after this call, or their
    /// entries are lost.
    /// </summary>
    public void SetAttackAction(Unit? unit, int damage, int critical, int hit, List<LogSkill.Target.CondHit>? cond_hit_lists = null)
    {
        ShowForecast(heal: false, damage: true, critical: true, hit: true, plate: true);
        Write(DamageOutPut, damage);
        Write(CriticalRateOutPut, critical);
        Write(HitRateOutPut, hit);
        Describe(unit, cond_hit_lists);
    }

    /// <summary>
    /// Leaves the critical rate hidden, unlike a plain attack. As there, TellBlows and
    /// AddTurnChange belong after it.
    /// </summary>
    public void SetSkillAction(Unit? unit, int damage, int critical, int hit, List<LogSkill.Target.CondHit>? cond_hit_lists = null)
    {
        ShowForecast(heal: false, damage: true, critical: false, hit: true, plate: true);
        Write(DamageOutPut, damage);
        Write(HitRateOutPut, hit);
        Describe(unit, cond_hit_lists);
    }

    /// <summary>Each blow may miss by itself, so their sum would promise too much.</summary>
    public void TellBlows(int count, int damage) => SetTextValue(DamageOutPut, $"{count} × {Written.Number(damage)}");

    /// <summary>
    /// Passes no ailments, so a list left from an earlier action is emptied.
    /// </summary>
    public void SetHealAction(Unit? unit, int heal, int critical, int hit)
    {
        ShowForecast(heal: true, damage: false, critical: false, hit: false, plate: true);
        Write(HealOutPut, heal);
        Describe(unit, null);
    }

    public void SetTrick(TrickParam trick)
    {
        ShowForecast(heal: false, damage: false, critical: false, hit: false, plate: false);
        // A trap is no unit. Clearing the field keeps Open from showing the status effects of the
        // unit described before.
        mSelectedUnit = null;
        DataSource.Bind(GameObject, trick);
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>Marks that somebody else takes the blow.</summary>
    public void SetProtectAction(bool active)
    {
        SetActive(ProtectIcon, active);
        // Refreshes from whatever is bound at this moment, so a unit has to be described before
        // this is called if it is to show.
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>
    /// The listener is put on when the arrow is activated and taken off when it is deactivated, so
    /// both calls need the same one. Activating twice adds it twice.
    /// </summary>
    public void ActivateNextTargetArrow(Action<GameObject>? listener) => ToggleTargetArrow(NextTargetArrow, listener, true);
    public void ActivatePrevTargetArrow(Action<GameObject>? listener) => ToggleTargetArrow(PrevTargetArrow, listener, true);
    public void DeactivateNextTargetArrow(Action<GameObject>? listener) => ToggleTargetArrow(NextTargetArrow, listener, false);
    public void DeactivatePrevTargetArrow(Action<GameObject>? listener) => ToggleTargetArrow(PrevTargetArrow, listener, false);

    /// <summary>Offers the way to the other targets, or no longer does.</summary>
    public void SetTargetArrows(Action<GameObject> next, Action<GameObject> previous, bool active)
    {
        if (active)
        {
            ActivateNextTargetArrow(next);
            ActivatePrevTargetArrow(previous);
        }
        else
        {
            DeactivateNextTargetArrow(next);
            DeactivatePrevTargetArrow(previous);
        }
    }

    /// <summary>
    /// Changes only whether the arrow is seen and leaves its listeners alone. The arrow must be
    /// assigned, since there is no check for null here.
    /// </summary>
    public void SetNextTargetArrowActive(bool active) => NextTargetArrow!.SetActive(active);
    public void SetPrevTargetArrowActive(bool active) => PrevTargetArrow!.SetActive(active);

    public void SetEnableFlipButton(bool enable) => SetActive(FlipButton, enable);

    /// <summary>Tells what a gem does; other units need no such panel.</summary>
    public void ToggleGimmickDescription(bool active)
    {
        // Without a unit the panel stays as it was, neither shown nor hidden.
        if (mSelectedUnit is not null) SetActive(GimmickDescription, active && mSelectedUnit.UnitType == EUnitType.Gem);
    }

    public void OpenGimmickDescription() => ToggleGimmickDescription(true);

    public void CloseGimmickDescription()
    {
    }

    /// <summary>
    /// Describe the unit before opening, because the gauge, the status effects and the gem panel
    /// are chosen from mSelectedUnit. They are refreshed even if the window is already opening;
    /// only the window itself is then left alone.
    /// </summary>
    public void Open()
    {
        ReflectBossGauge();
        if (mSelectedUnit is not null) StatusEffects.OrNull()?.SetStatus(mSelectedUnit);
        ToggleGimmickDescription(true);
        if (WindowController.OrNull() is not { } window || window.IsOpening) return;
        // A window halfway through closing is forced open instead of being started in the usual
        // way.
        if (window.IsClosing) window.ForceOpen();
        else window.Open();
    }

    public void Close()
    {
        // Mirrors Open: a closing window is left to finish, and one that is still opening is
        // forced shut.
        if (WindowController.OrNull() is not { } window || window.IsClosing) return;
        if (window.IsOpening) window.ForceClose();
        else window.Close();
    }

    /// <summary>Closes also while it still opens.</summary>
    public void ForceClose(bool is_hide_button = true)
    {
        // The event goes out before the window is forced shut, and it goes out even if there is no
        // window.
        if (is_hide_button) HideButton();
        WindowController.OrNull()?.ForceClose();
    }

    public void HideButton() => FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, HideButtonEvent);

    protected override void Update()
    {
        if (TargetCg is { } group)
        {
            // Below full alpha these parts obey the groups above them, so they can't be used on
            // their own while the plate fades. At an alpha of 1 they stop heeding those groups.
            foreach (var part in CgCanTouchs)
                if (part) part.IgnoreParentGroups = group.Alpha >= 1;
        }
        CycleCondHits();
    }

    private static void ToggleTargetArrow(GameObject? arrow, Action<GameObject>? listener, bool active)
    {
        // Without a listener or a button nothing happens at all; even the arrow's visibility stays
        // as it was.
        if (listener is null || arrow.OrNull()?.Get<Button>() is not { } button) return;
        arrow!.SetActive(active);
        if (active) button.AddClickListener(listener);
        else button.RemoveClickListener(listener);
    }

    private static void Write(GameObject? o, int number) => SetTextValue(o, Written.Number(number));

    private void ShowForecast(bool heal, bool damage, bool critical, bool hit, bool plate)
    {
        SetActive(HealValue, heal);
        SetActive(DamageValue, damage);
        SetActive(CriticalRate, critical);
        SetActive(HitRate, hit);
        SetActive(AttackInfoPlate, plate);
    }

    /// <summary>
    /// Common end of the unit methods. The unit is bound before UpdateAll, so that the refresh
    /// finds the new unit and not the last one.
    /// </summary>
    private void Describe(Unit? unit, List<LogSkill.Target.CondHit>? cond_hit_lists)
    {
        reflectBreakObj(unit);
        SetCondHit(cond_hit_lists);
        mSelectedUnit = unit;
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
    }

    private void reflectBreakObj(Unit? unit)
    {
        // A null unit counts as an ordinary one, so its parts are switched on. A breakable thing
        // loses level, MP and CT, but keeps the element if it has one.
        bool thing = unit?.IsBreakObj == true;
        SetActive(GoElement, !thing || unit!.Element != EElement.None);
        SetActive(GoLvIcon, !thing);
        SetActive(GoLvText, !thing);
        SetActive(GoMpGuage, !thing);
        SetActive(GoCTGuage, !thing);
    }
}
