/*
 * Shows the commands open to the acting unit and passes each press on through the events. Start
 * ties the fixed buttons to their commands, while SetAbilities makes the ability buttons anew for
 * each unit. The battle then sets VisibleButtons, which switches all of these on or off by flags
 * and fits the ring behind them to the number left. The button for changing units has its own pair
 * of flags, which EnableUnitChgButton sets and VisibleButtons may reset.
 */
namespace VIDA;

/// <summary>
/// The ring of commands around the acting unit's turn. The battle says which ones show and listens to what is chosen.
/// </summary>
public partial class UnitCommands : Component
{
    public CommandEvent? OnCommandSelect;
    public YesNoEvent? OnYesNoSelect;
    public MapExitEvent? OnMapExitSelect;
    public UnitChgEvent? OnUnitChgSelect;

    public GameObject? MoveButton;
    public GameObject? AttackButton;

    /// <summary>Stands for the attack when partners join it.</summary>
    public GameObject? RenkeiButton;
    public GameObject? ItemButton;
    public GameObject? MapButton;
    public GameObject? ExitMapButton;
    public GameObject? EndButton;

    /// <summary>What the buttons of abilities are copied from.</summary>
    public GameObject? AbilityButton;
    public GameObject? DummyHighlightButton;
    public GameObject? GridEventButton;
    public GameObject? OKButton;
    public GameObject? CancelButton;

    /// <summary>Says why the order can't be given. The plate around it comes and goes with it.</summary>
    public Label? WhyNot;
    public GameObject? UnitChgButton;

    /// <summary>The ring behind the buttons, as long as there are buttons.</summary>
    public Donuts? DonutsBG;
    public float DonutsAnglePerItem;
    public float DonutsAngleStart;

    /// <summary>
    /// Whether the button is shown, and below it whether it can be pressed. Both are kept even if
    /// no button is assigned.
    /// </summary>
    private bool mIsEnableUnitChgButton;
    private bool mIsActiveUnitChgButton;

    public delegate void CommandEvent(CommandTypes command, object? ability);
    public delegate void YesNoEvent(bool yes);
    public delegate void MapExitEvent();
    public delegate void UnitChgEvent();
    public delegate void ClickEvent();

    public enum CommandTypes
    {
        None = 0,
        Move = 1,
        Attack = 2,
        Ability = 3,
        Item = 4,
        Gimmick = 5,
        Map = 6,
        End = 7,
    }

    [Flags]
    public enum ButtonTypes
    {
        Move = 1,
        Action = 2,
        GridEvent = 4,
        Misc = 8,
        Attack = 16,
        Skill = 32,
        Item = 64,
        IsRenkei = 128,
        Map = 256,
    }

    public bool IsEnableUnitChgButton => mIsEnableUnitChgButton;
    public bool IsActiveUnitChgButton => mIsActiveUnitChgButton;

    /// <summary>Whoever can strike will want to.</summary>
    public bool FoeInReach
    {
        set
        {
            OtherLook.Wear(AttackButton.OrNull()?.Transform, value);
            OtherLook.Wear(RenkeiButton.OrNull()?.Transform, value);
        }
    }

    /// <summary>
    /// Set this after SetAbilities: new ability buttons start out active, and the ring is fitted
    /// only here. Attack, skills and items need the Action flag besides their own, so Attack alone
    /// shows nothing.
    /// </summary>
    public ButtonTypes VisibleButtons
    {
        set
        {
            bool acts = Has(ButtonTypes.Action), attacks = acts && Has(ButtonTypes.Attack), joined = Has(ButtonTypes.IsRenkei);
            // In a joint attack the partner button takes this one's place. If none is assigned,
            // the plain button stays, so that the attack can still be ordered.
            GameUtility.SetGameObjectActive(AttackButton, attacks && !(joined && RenkeiButton));
            GameUtility.SetGameObjectActive(RenkeiButton, attacks && joined);
            GameUtility.SetGameObjectActive(ItemButton, acts && Has(ButtonTypes.Item));
            foreach (var button in mAbilityButtons) button.SetActive(acts && Has(ButtonTypes.Skill));
            GameUtility.SetGameObjectActive(GridEventButton, Has(ButtonTypes.GridEvent));
            GameUtility.SetGameObjectActive(EndButton, Has(ButtonTypes.Misc));
            GameUtility.SetGameObjectActive(MapButton, Has(ButtonTypes.Map));
            // This also makes the button unpressable. Once a value without Action has hidden it, a
            // later one with Action won't bring it back; EnableUnitChgButton has to be called
            // again.
            if (mIsEnableUnitChgButton) EnableUnitChgButton(acts, false);
            // Comes last, since it counts the buttons that are active by now.
            FitRing();

            bool Has(ButtonTypes type) => (value & type) != 0;
        }
    }

    public void EnableUnitChgButton(bool isEnable, bool isActive)
    {
        (mIsEnableUnitChgButton, mIsActiveUnitChgButton) = (isEnable, isActive);
        // The flags are already stored, so the two properties answer the same with or without a
        // button.
        if (!UnitChgButton) return;
        UnitChgButton!.SetActive(isEnable);
        if (!isEnable) return;
        foreach (var control in UnitChgButton.AllInChildren<Selectable>(inactive: true)) control.Interactable = isActive;
    }

    /// <summary>
    /// The flag is reversed: true locks the button, false frees it. The button stays visible either
    /// way.
    /// </summary>
    public void EnableUseItem(bool isNoUseItem)
    {
        if (ItemButton.OrNull()?.InChildren<Button>(inactive: true) is { } button) button.Interactable = !isNoUseItem;
    }

    /// <summary>Shows on the attack buttons whether the unit strikes or casts.</summary>
    public void SetAttackButtonImage(Unit? unit)
    {
        // No unit, or no attack skill, falls back to the physical picture.
        int index = unit?.GetAttackSkill()?.AttackType == AttackTypes.MagAttack
            ? UnitCommandsAttackContent.DEFAULT_ATTACK_MAG
            : UnitCommandsAttackContent.DEFAULT_ATTACK_PHY;
        AttackButton.OrNull()?.Get<UnitCommandsAttackContent>()?.SetImage(index);
        RenkeiButton.OrNull()?.Get<UnitCommandsAttackContent>()?.SetImage(index);
    }

    protected override void Start()
    {
        Tie(MoveButton, CommandTypes.Move);
        // Written out instead of using Tie, because the attack must not answer while the guide
        // points at something.
        SetButtonEvent(AttackButton, () =>
        {
            if (!IsGuided) OnCommandSelect?.Invoke(CommandTypes.Attack, 0);
        });
        Tie(RenkeiButton, CommandTypes.Attack);
        Tie(ItemButton, CommandTypes.Item);
        Tie(MapButton, CommandTypes.Map);
        Tie(EndButton, CommandTypes.End);
        Tie(GridEventButton, CommandTypes.Gimmick);
        SetButtonEvent(OKButton, () => OnYesNoSelect?.Invoke(true));
        SetButtonEvent(CancelButton, () => OnYesNoSelect?.Invoke(false));
        SetButtonEvent(ExitMapButton, () => OnMapExitSelect?.Invoke());
        SetButtonEvent(UnitChgButton, () => OnUnitChgSelect?.Invoke());
        // Only a pattern for copies; SetAbilities activates each copy itself.
        GameUtility.SetGameObjectActive(AbilityButton, false);
        GameUtility.SetGameObjectActive(DummyHighlightButton, false);
        EnableUnitChgButton(false, false);
    }

    /// <summary>
    /// Null hides the plate, whereas an empty text leaves it showing with nothing on it. The label
    /// must have a parent, which is what gets switched.
    /// </summary>
    public void TellWhyNot(string? why)
    {
        GameUtility.SetText(WhyNot, why ?? "");
        WhyNot.OrNull()?.Transform.Parent!.GameObject.SetActive(why is not null);
    }

    /// <summary>
    /// The event is looked up at the click, so listeners may be attached after Start. These
    /// commands send 0 where an ability command sends its AbilityData, so a listener must check the
    /// command before casting.
    /// </summary>
    private void Tie(GameObject? button, CommandTypes command) =>
        SetButtonEvent(button, () => OnCommandSelect?.Invoke(command, 0));

    /// <summary>
    /// Finds the button on inactive objects too, which matters since many are hidden when they are
    /// tied. Each call adds a handler, so tying twice would fire twice.
    /// </summary>
    private static void SetButtonEvent(GameObject? o, ClickEvent clicked) =>
        o.OrNull()?.InChildren<Button>(inactive: true)?.Clicked.Add(() => clicked());

    private static bool IsShown(GameObject? button) => button.OrNull()?.Active == true;

    // The map button lies elsewhere.
    private void FitRing()
    {
        if (!DonutsBG) return;
        // Either attack button counts, and VisibleButtons never shows both when both are assigned.
        int count = mAbilityButtons.Count(IsShown) +
            new[] { AttackButton, RenkeiButton, ItemButton, GridEventButton, EndButton }.Count(IsShown);
        // The ring runs from the first button to the last, so it spans one step fewer than there
        // are buttons: 4 buttons at 30 each cover 90. A single button has no span, and the ring is
        // emptied.
        if (count < 2) DonutsBG!.SetRange(0, 0);
        else DonutsBG!.SetRange(DonutsAngleStart, DonutsAngleStart + DonutsAnglePerItem * (count - 1));
    }
}
