/*
 * Follows whether the player shares a room and who else is in it. RoomInfo.Run compares the
 * connection with its own flag, and moves the chat window to the room tab or out of it when that
 * changes. RoomMemberManager.Refresh compares the players it is given with those it knows, and
 * gathers arrivals and departures for others to read and empty.
 */
namespace VIDA;

// The room that the player shares with others, as far as chat cares.
public static partial class ChatUtility
{
    public static bool IsMultiQuestNow() => SceneBattle.Instance.OrNull()?.Battle is { IsMultiPlay: true, IsMultiVersus: false };

    public class RoomInfo
    {
        private ChatWindow? chat_window;

        public bool IsActive { get; private set; }
        public QuestParam? QuestParam { get; private set; }

        public void Init(ChatWindow window) => chat_window = window;

        public void SetParam(string? iname) => QuestParam = string.IsNullOrEmpty(iname) ? null : GameManager.Instance.FindQuest(iname);

        public void ExitRoom() => IsActive = false;

        /// <summary>
        /// Meant to be called repeatedly: it acts on the difference between IsActive and the
        /// present state.
        /// </summary>
        public void Run()
        {
            if (!IsActive && PhotonManager.IsInRoom)
            {
                SetParam(PhotonManager.Instance.GetCurrentRoom()?.data?.questIname);
                IsActive = true;
                chat_window.OrNull()?.ChangeChatTypeTab(ChatWindow.eChatType.Room);
                return;
            }
            // A battle with others keeps the room active even when the connection to it is gone,
            // so a short loss doesn't close the tab.
            bool isThere = PhotonManager.IsInRoom || IsMultiQuestNow();
            if (IsActive && !isThere) chat_window.OrNull()?.ExitRoomSelf();
            IsActive = isThere;
        }
    }

    /// <param name="PlayerId">Stays the same when the player loses the room and comes back.</param>
    public sealed record RoomMember(int PhotonPlayerId, int PlayerId, string UID, string Name);

    /// <summary>Who is there, and who has come or gone since these two lists were last emptied.</summary>
    public class RoomMemberManager
    {
        public List<RoomMember> RoomMembers { get; } = [];
        public List<RoomMember> EntryMembers { get; } = [];
        public List<RoomMember> LeaveMembers { get; } = [];

        /// <summary>
        /// Players with a negative photonPlayerID count as absent. Matching goes by PlayerId, so
        /// somebody who reconnects under another photonPlayerID has neither come nor gone.
        /// </summary>
        public void Refresh(List<PhotonPlayerParameter> players)
        {
            var present = players.FindAll(static player => player.photonPlayerID >= 0);
            var gone = RoomMembers.FindAll(member => !present.Exists(player => player.PlayerId == member.PlayerId));
            RoomMember[] come = [.. present.Where(player => !RoomMembers.Exists(member => member.PlayerId == player.PlayerId))
                .Select(static player => new RoomMember(player.photonPlayerID, player.PlayerId, player.data.UID, player.data.playerName))];
            // Both differences are complete before RoomMembers changes. The two lists are added
            // to, not replaced, so nothing is lost between readings.
            EntryMembers.AddRange(come);
            LeaveMembers.AddRange(gone);
            RoomMembers.RemoveAll(gone.Contains);
            RoomMembers.AddRange(come);
        }

        /// <summary>
        /// Reports nobody as gone, and leaves the other two lists alone. The next Refresh reports
        /// all who are present as having come.
        /// </summary>
        public void Clear() => RoomMembers.Clear();
    }
}
