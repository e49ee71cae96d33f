namespace VIDA;

/// <summary>Shows the player's current mails, a row each.</summary>
[Pin(PIN_ID_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(PIN_ID_LIST_EMPTY, "メールリスト空", PinTypes.Output, 10)]
public class MailList2 : Screen
{
    public const int PIN_ID_REFRESH = 1, PIN_ID_LIST_EMPTY = 10;

    public MailListItem? ItemTemplate;
    public GameObject? NoMail;

    private static List<MailData> Mails => GameManager.Instance.Player.CurrentMails;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_ID_REFRESH) return;
        UpdateItems();
        if (Mails.Count == 0) Fire(PIN_ID_LIST_EMPTY);
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(ItemTemplate, false);

    /// <summary>Each time with new rows: a double click on one mustn't mean the mail that has moved up under the pointer, too.</summary>
    private void UpdateItems()
    {
        GameUtility.SetGameObjectActive(NoMail, Mails.Count == 0);
        ItemTemplate.Repeat(Mails, (row, mail) =>
        {
            row.Get<MailIcon>()?.Show(mail);
            row.Set(mail);
            foreach (var opener in new[] { row.GameObject, row.button, row.MessageOpenButton }) opener.OrNull()?.Get<ListItemEvents>()?.OnSelect = OnSelect;
            row.MessageDeleteButton.OrNull()?.Get<ListItemEvents>()?.OnSelect = OnDelete;
        });
    }

    private void OnSelect(GameObject row)
    {
        Choose(row, MessageAction.Open);
        UpdateItems();
    }

    private void OnDelete(GameObject row) => Choose(row, MessageAction.Delete);

    private void Choose(GameObject row, MessageAction action)
    {
        if (DataSource.FindDataOfClass<MailData>(row, null) is not { } mail) return;
        GlobalVars.SelectedMailUniqueID.Set(mail.mid);
        GlobalVars.SelectedMailPeriod.Set(mail.period);
        GlobalVars.messageAction = action;
        (this.InParents<FlowNode_OnMailSelect>() ?? Objects.First<FlowNode_OnMailSelect>())?.Selected();
    }
}
