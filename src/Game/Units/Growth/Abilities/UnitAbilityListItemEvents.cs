/*
 * Draws one ability's row and keeps it current. Show stores the ability, connects the button and
 * draws; after that, UpdateItemStates redraws from the stored ability whenever the rank-up count
 * changes while the row is enabled. ShowCall stores nothing, so a row filled without Show isn't
 * redrawn.
 */
namespace VIDA;

/// <summary>The row of an ability, with its rank and the button that raises it.</summary>
public class UnitAbilityListItemEvents : Component
{
    public GrowthRow Row;
    public VIDA_Button? RankupButton;
    public Label? Price;

    /// <summary>Stands in the button's place and says why the rank can't rise.</summary>
    public Label? LabelLevelMax;

    /// <summary>Says that a rank should be taken now, and leads to it.</summary>
    public VIDA_Button? Call;

    private AbilityData? mAbility;

    /// <param name="onRankUp">None where ranks can't be raised.</param>
    public void Show(AbilityData ability, Action? onRankUp, Action onRelease)
    {
        mAbility = ability;
        GameObject.Name = ability.AbilityName!;
        if (onRankUp == null)
        {
            GameUtility.SetGameObjectActive(RankupButton, false);
            GameUtility.SetGameObjectActive(LabelLevelMax, false);
            // Forgetting the button makes UpdateItemStates stop after the text, so a redraw can't
            // bring the button back.
            RankupButton = null;
        }
        if (RankupButton)
        {
            var press = RankupButton!.GameObject.Add<RepeatingPress>();
            (press.OnRepeat, press.OnRelease) = (onRankUp, onRelease);
        }
        UpdateItemStates(0);
    }

    public void ShowCall(AbilityData ability, Action onClick)
    {
        GameUtility.SetGameObjectActive(Call, GameManager.Instance.Player.ShouldRankUp(ability));
        Popup.Bind(Call, onClick);
    }

    protected override void OnEnable() => GameManager.Instance.OnAbilityRankUpCountChange += UpdateItemStates;

    protected override void OnDisable()
    {
        // The hub may already be gone when the row is disabled, and then there is nothing to
        // unsubscribe from.
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnAbilityRankUpCountChange -= UpdateItemStates;
    }

    /// <summary>
    /// The count is ignored and is there to fit the event; the player is asked afresh.
    /// </summary>
    private void UpdateItemStates(int count)
    {
        if (mAbility is not { Param: { } param } ability) return;
        // A row with an Amount label shows the rank there, which frees this text for the skills'
        // effects.
        string about = Row.Amount ? SkillEffects.Of(ability) : LocalizedText.Get("sys.UE_ABILITY_RANK", UnitAbilityList.NameOf(param.slot), ability.Rank);
        Row.Show(AssetPath.AbilityIcon(param), param.name, about, LocalizedText.Get("sys.UE_RANK", ability.Rank));
        if (!RankupButton) return;
        bool canRise = ability.Rank < ability.GetRankCap();
        RankupButton!.Interactable = GameManager.Instance.Player.CheckRankUpAbility(ability);
        GameUtility.SetText(Price, ability.GetNextGold());
        // At rank 5 with a present cap of 5 and a final one of 20, the label speaks of the level
        // needed for rank 6; at 20 it says that the maximum is reached.
        GameUtility.SetText(LabelLevelMax, LocalizedText.Get(ability.Rank < ability.GetRankMaxCap() ? "sys.UE_ABILITY_NEEDS_LEVEL" : "sys.UE_ABILITY_MAX", ability.Rank + 1));
        GameUtility.SetGameObjectActive(LabelLevelMax, !canRise);
        RankupButton.GameObject.SetActive(canRise);
    }
}
