using Content.Kit;
using Content.Units;
using static VIDA.FlowNode_ExpireItemNotify;

namespace Content.Items;

/// <summary>Word of things that keep only for a time.</summary>
internal static class Perishables
{
    /// <summary>At home, first of those that are gone, then of those that soon will be.</summary>
    public static (FlowNode First, FlowNode Last) Tells(HomeWindow home)
    {
        var gone = home.Node<FlowNode_ExpireItemNotify>(static n => n.mNotifyType = eNotifyType.Expired);
        return (gone, gone.Link(home.Node<FlowNode_ExpireItemNotify>(static n => n.mNotifyType = eNotifyType.Warning)));
    }

    [Tree(ExpireItemWindow.PATH)]
    private static GameObject Window()
    {
        var notice = GrowthParts.Popup<ExpireItemWindow>("In the bag", out var window, 600, closable: false);
        notice.mTitle_Warning = Ui.Text(window, "These don’t keep for ever", TextLook.Heading).GameObject;
        notice.mTitle_Expired = Ui.Text(window, "Past their time, and gone", TextLook.Heading).GameObject;
        notice.mWarningText_1 = Ui.Text<Label>(window, "sys.EXPIRE_TODAY", TextLook.Secondary);
        notice.mWarningText_2 = Ui.Text<Label>(window, "sys.EXPIRE_DAYS", TextLook.Secondary);
        notice.mTemplate = GrowthParts.Row(Ui.List(window, gap: 8), 76, 54, isItem: true).Hidden();
        GrowthParts.Understood(notice);
        notice.CloseButtons[0].Named("Onward");
        return notice.GameObject;
    }
}
