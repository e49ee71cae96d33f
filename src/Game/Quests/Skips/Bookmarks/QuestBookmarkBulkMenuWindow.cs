namespace VIDA;

/// <summary>Chooses how many times each marked quest is skipped. The first button stands for the most runs, the last for one.</summary>
public class QuestBookmarkBulkMenuWindow : Component
{
    public QuestBookmarkWindow window;
    public Toggle[] ButtonList = [];

    protected override void Start()
    {
        foreach (var (i, button) in ButtonList.Index()) button.IsOn = ButtonList.Length - i == window.BulkSkipNum;
        foreach (var (i, button) in ButtonList.Index())
            button.Changed.Add(on =>
            {
                if (on) window.OnButtonBundleSetupClick(ButtonList.Length - i);
            });
    }
}
