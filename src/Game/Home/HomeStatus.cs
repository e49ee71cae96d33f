namespace VIDA;

/// <summary>Tells the widgets of the home screen who leads the party.</summary>
public class HomeStatus : Component, IGameParameter
{
    /// <summary>The title that the player wears.</summary>
    public Label? Award;

    /// <summary>Shown until the player has seen a new part of the story open on the map.</summary>
    public GameObject? NewPart;

    /// <summary>What stays away on the first day.</summary>
    public GameObject[] Later = [];

    /// <summary>What says that something is new, and stays away from newcomers.</summary>
    public GameObject[] News = [];

    public void RestoreStamina() => GameManager.Instance.StartBuyStaminaSequence(false);

    public void UpdateValue() => GameUtility.SetGameObjectActive(NewPart, GameManager.Instance.CheckReleaseStoryPart());

    protected override void OnEnable()
    {
        var player = GameManager.Instance.Player;
        long leader = player.Partys.FirstOrDefault()?.GetUnitUniqueID(0) ?? 0;
        DataSource.Bind(GameObject, player.FindUnitDataByUniqueID(leader) ?? player.Units?.FirstOrDefault());
        GameUtility.SetText(Award, GameManager.Instance.MasterParam.GetAwardParam(player.SelectedAward, showLogError: false)?.name ?? "");
        foreach (var part in Later) part.SetActive(!player.IsFirstDay);
        foreach (var part in News) part.SetActive(!player.IsNewcomer);
        GameManager.Instance.RequestUpdateBadges(GameManager.BadgeTypes.All);
        GameParameter.UpdateAll(GameObject);
    }
}
