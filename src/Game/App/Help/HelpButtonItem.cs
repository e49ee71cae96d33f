namespace VIDA;

/// <summary>A row of the help's list: a category, or one of its topics.</summary>
public class HelpButtonItem : Component
{
    public Label? Label;

    /// <summary>What is behind it: a category's topics, or how a topic begins.</summary>
    public Label? About;

    private int index;

    private HelpWindow? Window => this.InParents<HelpWindow>();

    public void UpdateParam(int row)
    {
        if (Window is not { } help) return;
        index = help.MiddleHelp ? HelpTopics.FirstOf(help.SelectMiddleID) + row : row;
        GameUtility.SetText(Label, help.MiddleHelp ? HelpTopics.Label(index) : HelpTopics.CategoryName(index));
        GameUtility.SetText(About, help.MiddleHelp ? HelpTopics.Beginning(index) : string.Join(" · ", HelpTopics.Of(index).Select(HelpTopics.Label)));
    }

    public void OnSelectMenu()
    {
        if (Window is not { } help) return;
        if (help.MiddleHelp) help.CreateMainWindow(index);
        else help.UpdateHelpList(true, index);
    }
}
