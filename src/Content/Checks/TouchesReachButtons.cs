/*
 * Checks in three passes that touches land where they should: on buttons, on ways back, and on
 * event handlers that stand inside a scrolling list. Each pass looks at one kind of component and
 * reports straight from Run.
 */
namespace Content.Checks;

/// <summary>Nothing that lies on a button takes its touches, and no button in a list keeps the list's drags.</summary>
internal sealed class TouchesReachButtons : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        foreach (var (file, button) in content.All<Button>())
        {
            if (button.Get<Graphic>() is not { RaycastTarget: true }) report.Error(file, button, "has nothing to touch on its own object");
            foreach (var graphic in button.AllInChildren<Graphic>(inactive: true))
            {
                // InParents settles whose graphic it is: one that belongs to another Selectable
                // inside the button isn't reported, nor is the button's own.
                if (graphic.RaycastTarget && graphic.InParents<Selectable>(inactive: true) == button && graphic.GameObject != button.GameObject)
                    report.Error(file, graphic, "lies on a button and takes its touches");
            }
        }
        foreach (var (file, back) in content.All<BackHandler>())
        {
            // A Button is enough here, as the first pass has looked at its graphic; a bare
            // ButtonEvent must have a touchable graphic beside it.
            if (back.Get<Button>() is null && (back.Get<ButtonEvent>() is null || back.Get<Graphic>() is not { RaycastTarget: true }))
                report.Error(file, back, "is the way back, but has no button that can be touched");
        }
        foreach (var (file, events) in content.All<ButtonEvent>())
        {
            if (!events.syncEvent.Exists() && events.InParents<ScrollView>(inactive: true) is not null)
                report.Error(file, events, "keeps the drags of the list around it: it needs a syncEvent");
        }
    }
}
