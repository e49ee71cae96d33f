namespace VIDA;

/// <summary>The built-in help: a list of categories, the topics of one, and the page of a topic.</summary>
public class HelpWindow : Component
{
    /// <summary>The flow variable with the number of a topic to open at once.</summary>
    public const string VAR_NAME_MENU_ID = "HELP_MENU_ID";

    private const string Pictures = "Helps/help_image_";

    public bool ReferenceFlowVariable;

    /// <summary>Closes the page.</summary>
    public Button? BackButton;

    /// <summary>Leads from a category back to all of them.</summary>
    public Button? MiddleBackButton;
    public Label? Title;
    public ScrollListController? List;

    // The page. It lays itself out, whatever of it is there.
    public GameObject? m_HelpMain;
    public ScrollView? PageView;
    public Label? PageTitle, PageText;
    public RawImage? LargeImage;
    public RawImage[] SmallImages = [];

    /// <summary>The list shows the topics of one category.</summary>
    public bool MiddleHelp { get; private set; }
    public int SelectMiddleID { get; private set; }

    public void UpdateHelpList(bool middleHelp, int category)
    {
        if (!List) return;
        (MiddleHelp, SelectMiddleID) = (middleHelp, category);
        List!.UpdateList();
        List.Refresh();
        GameUtility.SetGameObjectActive(MiddleBackButton, middleHelp);
        string title = LocalizedText.Get("help.TITLE");
        GameUtility.SetText(Title, middleHelp ? $"{title} – {HelpTopics.CategoryName(category)}" : title);
    }

    public void CreateMainWindow(int topic)
    {
        if (topic < 0 || topic >= HelpTopics.Count || !m_HelpMain) return;
        Write(PageTitle, HelpTopics.Title(topic));
        Write(PageText, HelpTopics.Text(topic));
        SetImageData(LargeImage, Pictures + (topic + 1));
        bool anySmall = false;
        foreach (var (i, image) in SmallImages.Index()) anySmall |= SetImageData(image, $"{Pictures}{topic + 1}_{i}");
        if (SmallImages is [var first, ..]) first.Transform.Parent!.GameObject.SetActive(anySmall);
        if (PageView) PageView!.Content!.AnchoredPosition = PageView.Content.AnchoredPosition with { Y = 0 };
        ShowPage(true);
    }

    public void OnCloseMain()
    {
        ShowPage(false);
        GameUtility.EnableBehaviour<BackHandler>(BackButton, true);
    }

    public void OnBackList() => UpdateHelpList(false, 0);

    protected override void Start()
    {
        BackButton.OrNull()?.Clicked.Add(OnCloseMain);
        MiddleBackButton.OrNull()?.Clicked.Add(OnBackList);
        if (!ReferenceFlowVariable || FlowNode_Variable.Get(VAR_NAME_MENU_ID) is not { Length: > 0 } wish) return;
        if (int.TryParse(wish, out int number)) CreateMainWindow(number - 1);
        FlowNode_Variable.Set(VAR_NAME_MENU_ID, "");
        // Who asked about one thing goes back to where they asked. The arrow leads to the other topics.
        GameUtility.EnableBehaviour<BackHandler>(BackButton, false);
    }

    private void ShowPage(bool shown)
    {
        GameUtility.SetGameObjectActive(m_HelpMain, shown);
        GameUtility.SetGameObjectActive(BackButton, shown);
        GameUtility.SetGameObjectActive(MiddleBackButton, !shown && MiddleHelp);
    }

    private static void Write(Label? label, string? text)
    {
        GameUtility.SetGameObjectActive(label, text is not null);
        GameUtility.SetText(label, text ?? "");
    }

    private static bool SetImageData(RawImage? image, string path)
    {
        if (!image) return false;
        image!.Texture = AssetManager.Load<Texture2D>(path);
        image.GameObject.SetActive(image.Texture.Exists());
        return image.Texture.Exists();
    }
}
