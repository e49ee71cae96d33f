namespace VIDA;

/// <summary>Chooses how many times each marked quest is skipped. The first button stands for one run, the second for two.</summary>
public class QuestBookmarkBulkMenuWindow : Component
{
    public QuestBookmarkWindow window;
    public Toggle[] ButtonList = [];

    protected override void Start()
    {
        foreach (var (i, button) in ButtonList.Index()) button.IsOn = i + 1 == window.BulkSkipNum;
        foreach (var (i, button) in ButtonList.Index())
            button.Changed.Add(on =>
            {
                if (on) window.OnButtonBundleSetupClick(i + 1);
            });
    }
}
