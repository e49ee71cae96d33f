namespace Content.Kit;

internal static partial class Gallery
{
    /// <summary>The parts that tell about others.</summary>
    private static void Telling(EngineObject parent)
    {
        var tags = Ui.Line(parent);
        foreach (var look in Enum.GetValues<TagLook>()) Ui.Tag(tags, look.ToString(), look);
        Ui.Tag(tags, "2 d 4 h", sign: Sign.Clock);

        var places = Ui.Line(parent);
        for (int place = 1; place <= 4; place++)
        {
            var (medal, number) = Ui.Rank(places);
            if (place <= 3) medal.Sprite = medal.Images[place - 1];
            else (medal.Enabled, number.Text) = (false, "4");
        }
        var closed = Ui.Panel(places, Plate.Card).Size(height: 72);
        Ui.Text(closed, "A closed door");
        Ui.LockCover(closed, "Level 20");
        Ui.Button(places, "Why?").WhyNot("Only on Sundays.").Interactable = false;

        Ui.Empty(Ui.List(Ui.Panel(parent, Plate.Inset).Size(height: 72)), "Nothing here yet.");
    }

    [Tree("Gallery/Question")]
    private static GameObject Question()
    {
        var window = Ui.Question<RectTransform>("Leaving", "Leave the guild?", "Leave", "Stay");
        Ui.Text(window, "What you gave to its buildings stays there. You can join another guild tomorrow.");
        return window.GameObject;
    }
}
