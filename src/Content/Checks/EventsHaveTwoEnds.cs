namespace Content.Checks;

/// <summary>Every event that a button sends is heard somewhere, and no screen hears another's.</summary>
internal sealed class EventsHaveTwoEnds : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        var heard = content.All<FlowNode_ButtonEvent>().ToLookup(static n => n.Component.EventName);
        foreach (var listeners in heard)
        {
            string[] files = [.. listeners.Select(static n => n.File).DistinctBy(static file => file.TrimEnd([.. "0123456789"]))]; // towns stand in for each other
            if (files.Length > 1) report.Error(files[1], $"hears the button event {listeners.Key}, which {files[0]} hears too");
        }
        foreach (var (file, button) in content.All<ButtonEvent>())
        {
            foreach (var sent in button.events)
            {
                if (sent.eventName != "" && !heard.Contains(sent.eventName) && !CodeTexts.Has(sent.eventName))
                    report.Error(file, button, $"sends the event {sent.eventName}, which nothing hears");
            }
        }
    }
}
