/*
 * Passes the chosen mail page, ticket choices, trophies and rewards from one screen to the next.
 * Values in a GlobalVar tell their listeners when Set changes them; plain fields change silently,
 * so their readers must look again.
 */
namespace VIDA;

// Mail, missions and rewards.
public static partial class GlobalVars
{
    public static GlobalVar<int> SelectedMailPeriod = new();
    public static GlobalVar<int> SelectedMailPage = new();
    public static MailWindow.TabType CurrentMailWindowTab;

    // What the player chose for a ticket.
    public static ItemSelectListItemData? ItemSelectListItemData;
    public static ArtifactSelectListItemData? ArtifactListItem;

    public static GlobalVar<RewardData?> LastReward = new();
    public static UnitGetParam? UnitGetReward;
    public static GlobalVar<string?> SelectedTrophy = new();
    /// <summary>
    /// Starts as null, whereas SelectedMilestones starts as an empty list; check before going
    /// through it.
    /// </summary>
    public static List<string>? SelectedTrophies;
    public static TrophyType SelectedTrophyType;
    public static TrophyCategorys SelectedTrophyCategory;
    public static string? SelectedChallengeMissionTrophy;
    public static GlobalVar<string?> SelectedMilestone = new();
    public static List<string> SelectedMilestones = [];
    public static string? MonthlyLoginBonus_SelectTableIname;
    public static int MonthlyLoginBonus_SelectRecoverDay;
}
