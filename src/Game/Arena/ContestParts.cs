namespace VIDA;

/// <summary>What the screens of arena, duel and tower all do.</summary>
internal static class ContestParts
{
    private static GameManager Hub => GameManager.Instance;

    /// <summary>The party that attacks, in the arena and in duels.</summary>
    public static PartyData Party => Hub.Player.FindPartyOfType(PlayerPartyTypes.Arena);

    public static void Show<TData>(this GameObject? panel, TData data)
    {
        if (!panel) return;
        DataSource.Bind(panel!, data);
        GameParameter.UpdateAll(panel!);
    }

    /// <summary>Shows so many of the children "bp1", "bp2" and so on.</summary>
    public static void ShowMarks(GameObject? holder, int lit, int most)
    {
        for (int i = 0; holder && i < most; i++) GameUtility.SetGameObjectActive(holder!.Transform.Find($"bp{i + 1}"), i < lit);
    }

    public static void Dim(GameObject? marks, bool dimmed)
    {
        if (marks.OrNull()?.Get<CanvasGroup>() is { } group) group.Alpha = dimmed ? 0.45f : 1;
    }

    /// <summary>A time in its largest unit, by the texts of that stem.</summary>
    public static string TimeLeft(string stem, TimeSpan left) =>
        left.Days > 0 ? LocalizedText.Get(stem + "D", left.Days)
        : left.Hours > 0 ? LocalizedText.Get(stem + "H", left.Hours)
        : LocalizedText.Get(stem + "M", Math.Max(left.Minutes, 0));

    /// <summary>True, and the player is told, if two forms of one person stand in the party.</summary>
    public static bool RefusesTwins(UnitData?[] units)
    {
        if (UnitSameGroupParam.IsSameUnitInParty(units) is not { Count: > 0 } groups) return false;
        string names = string.Join(LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_PLUS"), groups.Select(static group => group.GetGroupUnitAllNameText()));
        return !Refuse("sys.PARTY_SAMEUNIT_INPARTY", names);
    }

    /// <summary>Tells why not, and answers false.</summary>
    public static bool Refuse(string key, params object[] values)
    {
        UIUtility.NegativeSystemMessage("", LocalizedText.Get(key, values), null);
        return false;
    }

    public static bool HelpOfQuest(out string url, out string title)
    {
        var chapter = Hub.FindArea(Hub.FindQuest(GlobalVars.SelectedQuestID)?.ChapterID);
        (url, title) = (chapter?.helpURL ?? "", chapter?.name ?? "");
        return chapter != null;
    }

    /// <param name="party">As it is dressed for the contest.</param>
    public static bool LacksCard(IEnumerable<UnitData?> party) => party.Any(static unit => unit != null && AutoEquipConceptCard.CanFill(unit, 0));

    public static bool CanLeadWithCard(UnitData? leader) => leader?.MainConceptCard?.LeaderSkillIsAvailable() == true;

    public static bool IsPlaying(this Animator? animator) => animator && animator!.State().Time < 1;

    public static void SkipToEnd(this Animator? animator)
    {
        if (animator) animator!.Play(animator.State().Id, 0, 1);
    }
}
