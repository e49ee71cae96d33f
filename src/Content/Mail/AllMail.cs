using Read = VIDA.FlowNode_ReadMail;

namespace Content.Mail;

/// <summary>All parcels in one list, of which ten can be collected at once.</summary>
internal static class AllMail
{
    [Tree("UI/AllMail")]
    public static GameObject Window()
    {
        var window = Ui.Dialog<RectTransform>("AllMail", WindowSize.Large).KeepsHeight();
        Ui.Header(window, "sys.MAILBOX_ALL_TITLE", exit: "Closed");
        var tabs = Ui.Tabs(window, "sys.MAILBOX_WAITING", "sys.MAILBOX_TAB_RECEIVED");
        var others = Ui.Text(window, "sys.MAILBOX_OTHERS", TextLook.Secondary, Align.MiddleCenter);
        var view = Ui.List<MailList>(window, out var list);
        list.Others = others.GameObject;
        list.ToggleUnRead = tabs[0];
        list.ToggleRead = tabs[1];
        list.ScrollView = view;
        list.ItemTemplate = Mailbox.Row(view).Hidden();
        list.NoMail = Ui.Text(window, "sys.MAILBOX_EMPTY", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;

        var refresh = list.Pins();
        var (fetch, read) = (window.Node<FlowNode_ReqAllMail>(), window.Node<Read>().Ignores(Read.NothingUnread));
        window.Node<FlowNode_Startup>().Link(fetch).Link("Success", refresh, MailList.PIN_REFRESH);
        read.Link(read.OnBackPinIndex, fetch); // collected elsewhere meanwhile
        window.Node<FlowNode_OnMailSelect>().Link(read, Read.ReadOne);
        list.ButtonReadAll = Ui.Button(Ui.Footer(window, Align.MiddleRight), "sys.MAILBOX_COLLECT_TEN", ButtonKind.Yolk).Leads(read, Read.ReadAll);
        var (rewards, full) = (window.Popup(Things.Window), window.Message("sys.MAILBOX_ITEM_OVER_NOTE"));
        foreach (int received in (int[])[Read.Received, Read.SomeLeft])
        {
            read.Link(received, refresh, MailList.PIN_REFRESH);
            read.Link(received, rewards, "Create");
        }
        read.Link([Read.SomeLeft, Read.NothingFits], full);
        return window.GameObject;
    }
}
