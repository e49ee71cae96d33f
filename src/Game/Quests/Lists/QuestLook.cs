namespace VIDA;

/// <summary>On the row of a quest: a finger that rests there opens what the quest asks and pays.</summary>
public class QuestLook : Component, ILookedAt
{
    public const string Path = "UI/QuestDetail";

    /// <summary>The same for a tap.</summary>
    public void LookCloser() => Open();

    GameObject? ILookedAt.LookCloser() => Open();

    private GameObject? Open()
    {
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is not { } quest || AssetManager.Load<GameObject>(Path) is not { } template) return null;
        if (UIUtility.Instantiate(template) is not { } window) return null;
        DataSource.Bind(window, quest);
        DataSource.Bind(window, GameManager.Instance.FindQuestCampaigns(quest) is { Length: > 0 } campaigns ? campaigns : null);
        window.SetActive(true);
        GameParameter.UpdateAll(window);
        return window;
    }
}
