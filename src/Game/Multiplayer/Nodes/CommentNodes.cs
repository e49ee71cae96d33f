using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Takes the words on the door from where the player types them. In a room they are the room's.</summary>
[Pin(1, "Edited", Output), Pin(2, "Put Back", Input)]
public class FlowNode_MP_OnEndEditRoomComment : FlowNodePersistent
{
    public InputField? Target;

    private static string Comment => PhotonManager.IsInRoom ? PhotonManager.Instance.GetCurrentRoom()?.data?.comment ?? "" : FlowNode_MP_API_CoopMakeRoom.SavedComment;

    /// <summary>New words were refused, so the old ones still stand on the door.</summary>
    public override void OnActivate(int pinID) => Target!.Text = GlobalVars.EditMultiPlayRoomComment = Comment;

    protected override void Start()
    {
        Target!.Text = GlobalVars.EditMultiPlayRoomComment = Comment;
        Target.EditEnded.Add(text =>
        {
            if (text == "") Target.Text = Comment;
            if (text == "" || text == Comment) return;
            if (!PhotonManager.IsInRoom) FlowNode_MP_API_CoopMakeRoom.SavedComment = text;
            GlobalVars.EditMultiPlayRoomComment = text;
            ActivateOutputLinks(1);
        });
    }
}

/// <summary>Keeps the words from being changed by a stray tap.</summary>
public class MultiPlayEditCreateRoomComment : Component
{
    public InputField? Comment;

    public void OnClickEdit()
    {
        Comment!.ReadOnly = false;
        EventSystem.Current.OrNull()?.Select(Comment.GameObject);
        (Comment.Caret, Comment.SelectionEnd) = (Comment.Text.Length, 0); // typing replaces the old words
    }

    protected override void Start() => Comment!.EditEnded.Add(_ => Comment.ReadOnly = true);
}
