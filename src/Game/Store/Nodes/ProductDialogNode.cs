namespace VIDA;

/// <summary>A box about the chosen product, which answers only once.</summary>
public abstract class ProductDialogNode : FlowNode
{
    private bool isOpen;

    protected static BuyCoinProductParam? Chosen =>
        GameManager.Instance.MasterParam.GetBuyCoinProductParam(GlobalVars.SelectedProductIname, GlobalVars.SelectedSetUpIndex);

    protected static string Text(string key) => key == "" ? "" : LocalizedText.Get(key);

    protected void Ask(string title, string text, int yes, int no, string? yesText = null, string? noText = null)
    {
        isOpen = true;
        if (title == "") UIUtility.ConfirmBox(text, _ => Answer(yes), _ => Answer(no));
        else UIUtility.ConfirmBoxTitle(title, text, _ => Answer(yes), _ => Answer(no), yesText: yesText, noText: noText);
    }

    protected void Tell(string title, string text, int then)
    {
        isOpen = true;
        UIUtility.SystemMessage(title, text, _ => Answer(then));
    }

    private void Answer(int pin)
    {
        if (!isOpen) return;
        isOpen = false;
        ActivateOutputLinks(pin);
    }
}
