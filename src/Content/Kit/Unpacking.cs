using Read = VIDA.FlowNode_ReadMail;

namespace Content.Kit;

/// <summary>Rewards that only the post can bring, since the answer that pays them has no place for things. They are opened at once.</summary>
internal static class Unpacking
{
    /// <summary>What finds no room stays in the letterbox, and the player reads so.</summary>
    /// <param name="text">That of the mails.</param>
    /// <param name="isShown">Not for things that the player has just seen.</param>
    public static FlowNode Unpacks(this EngineObject on, string text, bool isShown = true)
    {
        var fetch = on.Node<FlowNode_ReqAllMail>();
        var read = fetch.Link("Success", on.Node<Read>(n => n.Reward = text), Read.ReadReward).Ignores(Read.NothingUnread, Read.Received);
        if (isShown) read.Link([Read.Received, Read.SomeLeft], on.Popup(Things.Window), "Create");
        read.Link([Read.SomeLeft, Read.NothingFits], on.Message("sys.MAILBOX_ITEM_OVER_NOTE"));
        return fetch;
    }
}
