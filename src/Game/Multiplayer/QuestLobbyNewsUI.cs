namespace VIDA;

/// <summary>The badge on a button of the lobby, if there is a notice for it when the screen opens.</summary>
public class QuestLobbyNewsUI : Component
{
    public QuestLobbyNews.QuestLobbyCategory mCategory;
    public GameObject? mBadgeRoot;
    public Label? mText;

    protected override void Start()
    {
        if (!mText || !mBadgeRoot) return;
        var news = QuestLobbyNews.FindQuestLobbyNews(mCategory);
        mBadgeRoot!.SetActive(news != null);
        if (news != null) mText!.Text = news.GetShowText();
    }
}
