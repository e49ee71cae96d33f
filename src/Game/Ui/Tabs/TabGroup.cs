namespace VIDA;

/// <summary>Shows the page of the tab that is on: the child at the same place.</summary>
public class TabGroup : Component
{
    public Toggle?[] Tabs = [null];

    protected override void Start()
    {
        foreach (var tab in Tabs)
            if (tab) tab!.Changed.Add(OnChanged);
        ShowPages();
    }

    private void OnChanged(bool on)
    {
        if (on) ShowPages();
    }

    private void ShowPages()
    {
        foreach (bool shown in (bool[])[false, true])
            for (int i = 0; i < Math.Min(Tabs.Length, Transform.ChildCount); i++)
                if (Tabs[i].OrNull() is { } tab && tab.IsOn == shown) Transform.Child(i).GameObject.SetActive(shown);
    }
}
