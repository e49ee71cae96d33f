namespace VIDA;

/// <summary>An event on the event board.</summary>
public partial class EventBoardParam
{
    public string mEventCategoryId;
}
