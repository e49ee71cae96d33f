/*
 * Lets the player pick a strength and an element for a recommended party and keeps the choice in
 * GlobalVars.RecommendTeamSettingValue. Start ticks the toggles of the saved setting; Activated
 * reads them back and fires the pin that fits the card option. Toggles are matched by position
 * alone, so their order must agree with Types and with the values of EElement.
 */
using Kind = VIDA.GlobalVars.RecommendType;

namespace VIDA;

/// <summary>Asks what a recommended party is to be good at.</summary>
[Pin(INPUT_SAVE_CHANGES, "Keep", PinTypes.Input)]
[Pin(OUTPUT_SAVE_CHANGES, "Kept", PinTypes.Output, 100)]
[Pin(OUTPUT_SAVE_CHANGES_WITH_CARD_EQIUP, "Kept, with cards", PinTypes.Output, 101)]
public class RecommendTeamWindow : Screen
{
    public const int INPUT_SAVE_CHANGES = 0, OUTPUT_SAVE_CHANGES = 100, OUTPUT_SAVE_CHANGES_WITH_CARD_EQIUP = 101;

    /// <summary>The choices in their order, with the keys of their texts.</summary>
    public static readonly (Kind Type, string Title)[] Types =
    [
        .. new[]
        {
            (Kind.Total, "TOTAL"), (Kind.Hp, "HP"), (Kind.Attack, "ATTACK"), (Kind.Defence, "DEFENCE"), (Kind.Magic, "MAGIC"), (Kind.Mind, "MIND"),
            (Kind.Speed, "SPEED"), (Kind.AttackTypeSlash, "ATTACK_TYPE_SLASH"), (Kind.AttackTypeStab, "ATTACK_TYPE_STAB"),
            (Kind.AttackTypeBlow, "ATTACK_TYPE_BLOW"), (Kind.AttackTypeShot, "ATTACK_TYPE_SHOT"), (Kind.AttackTypeMagic, "ATTACK_TYPE_MAGIC"),
            (Kind.AttackTypeNone, "ATTACK_TYPE_NONE"),
        }.Select(static choice => (choice.Item1, $"sys.RECOMMEND_TEAM_SORT_{choice.Item2}_TEXT")),
    ];

    /// <summary>One for each of <see cref="Types"/>, and one for each element.</summary>
    public Toggle[] TypeToggles = [], ElementToggles = [];
    public Toggle? SelectAutoEquipConceptCard;

    /// <summary>
    /// The key is built from the enum member's own name, so renaming a member changes the key. None
    /// gives sys.RECOMMEND_TEAM_ELEMENT_ALL_TEXT.
    /// </summary>
    public static string TitleOf(EElement element) => $"sys.RECOMMEND_TEAM_ELEMENT_{(element == EElement.None ? "ALL" : element.ToString().ToUpperInvariant())}_TEXT";

    public override void Activated(int pinID)
    {
        GlobalVars.RecommendTeamSettingValue = new(Types[Chosen(TypeToggles)].Type, (EElement)Chosen(ElementToggles));
        Fire(GlobalVars.IsAutoEquipConceptCard ? OUTPUT_SAVE_CHANGES_WITH_CARD_EQIUP : OUTPUT_SAVE_CHANGES);
    }

    protected override void Start()
    {
        if (SelectAutoEquipConceptCard)
        {
            // Set before the handler is added, so that showing the current value doesn't run it.
            SelectAutoEquipConceptCard!.IsOn = GlobalVars.IsAutoEquipConceptCard;
            SelectAutoEquipConceptCard.Changed.Add(static on => GlobalVars.IsAutoEquipConceptCard = on);
        }
        var last = PartyWindow2.LoadRecommendedTeamSetting();
        GlobalVars.RecommendTeamSettingValue = null!; // it only shows: what the next party is good at is asked anew
        if (last is not { } before) return;
        // This order must be that of Types, since Activated turns the toggle's index back into a
        // type through that array.
        TypeToggles[PartyUtility.RecommendTypeToComparatorOrder(before.recommendedType)].IsOn = true;
        ElementToggles[(int)before.recommendedElement].IsOn = true;
    }

    /// <summary>
    /// FindIndex gives -1 when no toggle is on, which Max turns into 0, so the first choice counts:
    /// Total for the types.
    /// </summary>
    private static int Chosen(Toggle[] toggles) => Math.Max(0, Array.FindIndex(toggles, static toggle => toggle.IsOn));
}
