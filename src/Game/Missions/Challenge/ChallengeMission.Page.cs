using System.Collections;

namespace VIDA;

// One page: its slots, what is said about it, and what is claimed from it.
public partial class ChallengeMission
{
    private const string HintWasShown = "CHALLENGEMISSION_HAS_SHOW_MESSAGE";

    public GameObject? CharMessageWindow;
    public Label? MessageText;
    public bool UseCharMessage = true;

    /// <summary>Seconds that a message stays; negative for as long as nobody hides it.</summary>
    public float CharMessageDelay = 3;

    private GameTask? mMessageCloseCoroutine;

    public void OpenNonAchievedPage(int page)
    {
        GameUtility.SetGameObjectActive(Shadow, true);
        GameUtility.SetText(ShadowText, LocalizedText.Get("sys.Ulmy_CHALLENGE_UNLOCK_COND", page));
        GameUtility.SetGameObjectActive(CompleteBadge, false);
        GameUtility.SetGameObjectActive(ChallengingBadge, false);
        GameUtility.SetButtonIntaractable(BtnCollectiveReceipt, false);
        foreach (var slot in Items)
        {
            slot.OnClick = null;
            DataSource.Clear(slot.GameObject);
            slot.Refresh();
        }
    }

    public void OpenNewPage(TrophyParam? root, bool doInitialize)
    {
        if (root == null || GetChildeTrophies(root) is var children && children.Length != Items.Count)
        {
            Fire(PIN_END);
            return;
        }
        GameUtility.SetGameObjectActive(Shadow, false);
        foreach (var (slot, child) in Items.Zip(children))
        {
            slot.OnClick = () => OnSelectItem(child, children);
            DataSource.Bind(slot.GameObject, child);
            slot.Refresh();
        }
        bool isFinished = !children.Any(IsUnpaid);
        GameUtility.SetGameObjectActive(CompleteBadge, isFinished);
        GameUtility.SetGameObjectActive(ChallengingBadge, !isFinished);
        GameUtility.SetButtonIntaractable(BtnCollectiveReceipt, IsEnableCollectiveButton(children));
        if (!(isFinished || doInitialize) || !IsUnpaid(root)) return;
        if (UseCharMessage && MessageText) Say(children.Any(IsClaimable) ? LocalizedText.Get("sys.CHALLENGE_MSG_CLEAR") : TakeHint(root));
        if (!isFinished) return;

        Hub.Player.OnChallengeMissionComplete(root.iname);
        Select(root);
        PlayerPrefsUtility.SetInt(HintWasShown, 0);
        Fire(root.iname == "CHALLENGE_01" ? PIN_COMPLETE_REVIEW : PIN_COMPLETE);
    }

    public void OnSelectItem(TrophyParam trophy, TrophyParam[] siblings)
    {
        if (!trophy.CheckRequiredTrophies(true, true)) UIUtility.SystemMessage(LocalizedText.Get("sys.CHALLENGE_IS_NOT_AVAILABLE", WaitsFor(trophy)), null);
        else if (IsClaimable(trophy))
        {
            Select(trophy);
            // What waited for this mission counts from now on, also what the player has done already.
            Fire(siblings.Any(other => other != trophy && other.RequiredTrophies.Contains(trophy.iname)) ? PIN_REWARD_WITH_UPDATE : PIN_REWARD);
        }
        else if (!Hub.IsTutorial && !GetTrophyCounter(trophy).IsEnded) // somebody may click twice on one that pays
        {
            if (DetailWindow) DataSource.Bind(DetailWindow!.GameObject, trophy);
            Fire(PIN_DETAIL);
        }
    }

    private static string WaitsFor(TrophyParam trophy) =>
        trophy.RequiredTrophies.Select(GetTrophy).FirstOrDefault(static before => before is not null && IsUnpaid(before))?.Name ?? "";

    public static bool IsIgnoreCollectiveReceive(TrophyParam? trophy) => trophy == null || trophy.IsExternalType();

    public static bool IsEnableCollectiveButton(TrophyParam[] trophies) => trophies.Any(IsCollectable);

    /// <summary>What all open categories would pay at once.</summary>
    internal static IEnumerable<TrophyParam> AllCollectable => GetOpeningCategory().SelectMany(static category => Collectable(category.iname));

    public List<TrophyParam> GetRequestCollectiveReceipt() => Collectable(CurrentCategory);

    public void SetupRewardAllChallengeMission() => MissionChoice.Select(GetRequestCollectiveReceipt());

    private static List<TrophyParam> Collectable(string category) =>
        GetCurrentRootTrophy(category) is { } root ? [.. GetChildeTrophies(root).Where(IsCollectable)] : [];

    private static bool IsCollectable(TrophyParam trophy) => !IsIgnoreCollectiveReceive(trophy) && IsClaimable(trophy);

    private static void Select(TrophyParam trophy)
    {
        GlobalVars.SelectedChallengeMissionTrophy = trophy.iname;
        MissionChoice.SelectOnly(trophy);
    }

    /// <summary>What the page pays is said once.</summary>
    private static string? TakeHint(TrophyParam root)
    {
        if (PlayerPrefsUtility.GetInt(HintWasShown) != 0) return null;
        PlayerPrefsUtility.SetInt(HintWasShown, 1);
        var reward = ChallengeReward.AllOf(root).FirstOrDefault(static reward => reward.Kind != TrophyRewardPriority.ConceptCard);
        return LocalizedText.Get("sys.CHALLENGE_MSG_INFO", reward?.UnitText() ?? reward?.Text(grouped: false) ?? "");
    }

    private void Say(string? message)
    {
        if (message == null || Hub.IsTutorial) return;
        MessageText!.Text = message;
        if (!CharMessageWindow) return;
        ResetMessageCloseCoroutine();
        CharMessageWindow!.SetActive(true);
        StartMessageCloseCoroutine();
    }

    private void HideMessage()
    {
        ResetMessageCloseCoroutine();
        GameUtility.SetGameObjectActive(CharMessageWindow, false);
    }

    private void StartMessageCloseCoroutine() => mMessageCloseCoroutine = CharMessageDelay < 0 ? null : StartTask(CloseMessageWindow());

    private void ResetMessageCloseCoroutine()
    {
        mMessageCloseCoroutine?.Stop();
        mMessageCloseCoroutine = null;
    }

    private IEnumerator CloseMessageWindow()
    {
        yield return WaitFor.Seconds(CharMessageDelay);
        CharMessageWindow!.SetActive(false);
    }
}
