/*
 * Draws one slot from the TrophyParam bound to its object. Refresh turns the trophy's requirements
 * and counter into a state, picks one of three button looks by it, and lets that look fill in its
 * own title and reward. Start runs Refresh once, so whoever changes the binding or OnClick later
 * must call it again.
 */
namespace VIDA;

/// <summary>A slot of the board: the bound challenge as it stands, or a secret while another comes first.</summary>
public class ChallengeMissionItem : Component
{
    public ButtonObject ButtonNormal = new(), ButtonHighlight = new(), ButtonSecret = new();
    public Image? ClearBadge;

    /// <summary>
    /// Refresh copies this onto the visible button, so a handler assigned afterwards has no effect
    /// until the next Refresh.
    /// </summary>
    [NonSerialized] public Action? OnClick;

    public enum State { Challenge, Clear, Ended }

    public void Refresh()
    {
        GameObject.SetActive(true);
        var trophy = DataSource.FindDataOfClass<TrophyParam>(GameObject, null);
        // Null stands for both an empty slot and unmet requirements. IsEnded is tested first, so a
        // trophy that is completed and ended counts as Ended.
        State? state = trophy?.CheckRequiredTrophies(true, true) != true ? null : trophy.GetTrophyCounter() switch
        {
            { IsEnded: true } => State.Ended,
            { IsCompleted: true } => State.Clear,
            _ => State.Challenge,
        };
        // An ended challenge shares the normal look; the clear badge and the disabled button tell
        // it apart.
        var look = state switch { null => ButtonSecret, State.Clear => ButtonHighlight, _ => ButtonNormal };
        foreach (var other in new[] { ButtonNormal, ButtonHighlight, ButtonSecret }) GameUtility.SetGameObjectActive(other.button, other == look);
        GameUtility.SetGameObjectActive(ClearBadge, state == State.Ended);
        GameUtility.SetGameObjectActive(ButtonSecret.LockIcon, trophy != null);
        GameUtility.SetButtonIntaractable(look.button, state != State.Ended);
        // Old handlers go first, or each Refresh would add another call per tap.
        look.button.OrNull()?.Clicked.RemoveAll();
        if (OnClick != null) look.button.OrNull()?.Clicked.Add(OnClick);
        if (state != null) look.Show(trophy!);
        GameParameter.UpdateAll(GameObject);
    }

    protected override void Start() => Refresh();

    [Serializable]
    public class ButtonObject
    {
        public Button? button;
        public Label? title, reward;
        public GameObject? itemIcon, goldIcon, staminaIcon, expIcon;
        public ConceptCardIcon? conceptCardIcon;
        public GameObject? unitIcon, LockIcon;

        internal void Show(TrophyParam trophy)
        {
            GameUtility.SetText(title, trophy.Name);
            // Without a reward label the icons are left untouched too.
            if (!reward) return;
            var first = ChallengeReward.FirstOf(trophy);
            new ChallengeIcons(itemIcon, unitIcon, goldIcon, expIcon, staminaIcon, conceptCardIcon.OrNull()?.GameObject).ShowOnly(first);
            reward!.Text = first?.Text() ?? "";
        }
    }
}
