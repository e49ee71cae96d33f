namespace VIDA;

/// <summary>A tip in a list: unread, read, or hidden until the player comes across it.</summary>
public class TipsItem : Component
{
    public GameObject? BadgeObj, CompleteObj, OverayImageObj;
    public Label? TitleObj;
    public Button? SelfButton;
    public string Title = "";
    public bool IsCompleted, IsHidden;

    public void UpdateContent()
    {
        GameUtility.SetGameObjectActive(BadgeObj, !IsHidden && !IsCompleted);
        GameUtility.SetGameObjectActive(CompleteObj, !IsHidden && IsCompleted);
        GameUtility.SetGameObjectActive(OverayImageObj, IsHidden);
        GameUtility.SetText(TitleObj, Title);
        GameUtility.SetButtonIntaractable(SelfButton, !IsHidden);
    }
}

/// <summary>A quest to practise in, in a list.</summary>
public class TipsQuestItem : Component
{
    public GameObject? BadgeObj, CompleteObj;
    public Label? TitleTxt, NameTxt;
    public string Title = "", Name = "";
    public bool IsCompleted;

    public void UpdateContent()
    {
        GameUtility.SetGameObjectActive(BadgeObj, !IsCompleted);
        GameUtility.SetGameObjectActive(CompleteObj, IsCompleted);
        GameUtility.SetText(TitleTxt, Title);
        GameUtility.SetText(NameTxt, Name);
    }
}
