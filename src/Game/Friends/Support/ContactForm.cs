namespace VIDA;

/// <summary>A letter in the making: what it is about, and the button that sends it once something is written.</summary>
public class ContactForm : Component
{
    public Pulldown? Topics;

    /// <summary>The topics, and what to tell about each.</summary>
    [Words] public string[] Names = [], Hints = [];

    public InputField? Message;
    public Button? Sender;

    protected override void Start()
    {
        foreach (var (i, name) in Names.Index()) Topics.OrNull()?.AddItem(name, i);
        if (Topics) (Topics!.OnSelectionChangeDelegate, Topics.Selection) = (Ask, 0);
        Ask(0);
        Message.OrNull()?.Changed.Add(Check);
        Check("");
    }

    private void Ask(int topic) => (Message.OrNull()?.Placeholder as Label).OrNull()?.Text = Hints.ElementAtOrDefault(topic) ?? "";

    private void Check(string message) => Sender.OrNull()?.Interactable = !string.IsNullOrWhiteSpace(message);
}
