/*
 * Runs the vote in Update, which is called until the state changes. Open fixes the host of that
 * moment as owner and clears the old votes; then messages for the current turn are collected in
 * mReqPool by player. The owner votes by the choice made in the window, the others copy the
 * owner's vote as soon as they have it. When each started player in the room has voted, Close ends
 * the vote, and ExecContinue or Cancel follows if the votes are equal. Otherwise the next Update
 * opens a new one.
 */
using System.Globalization;
using static VIDA.GlobalVars;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A vote on whether the battle goes on: the host decides, the others repeat the decision, and it counts once all agree.</summary>
    private abstract class State_MultiPlayContinueBase : State<SceneBattle>
    {
        private readonly Dictionary<int, MultiPlayContinueRequest> mReqPool = [];
        /// <summary>
        /// Null while no vote is open. It keeps its value if the room gets another host during the
        /// vote.
        /// </summary>
        private int? mRoomOwnerPlayerID;

        private bool IsOwner => mRoomOwnerPlayerID == Room.GetSelfPlayerParameter()?.PlayerId;

        public override void Update(SceneBattle self)
        {
            if (!PhotonManager.IsInRoom || Room.GetSelfPlayerParameter() is not { } me || Room.GetHost() is not { } host || self.Notices is null)
            {
                Cancel();
                return;
            }
            int owner = mRoomOwnerPlayerID ?? Open(host.PlayerId);
            // Opening comes first, since it clears the pool and would wipe these votes. Messages
            // of earlier turns are thrown away below, those of later turns stay for their own
            // vote.
            foreach (var message in self.mRecvContinue.Where(message => message.b == self.mUnitStartCountTotal)) mReqPool[message.pid] = Read(message);
            self.mRecvContinue.RemoveAll(message => message.b <= self.mUnitStartCountTotal);
            // An owner who left without voting can't decide any more, so the next Update opens the
            // vote under the present host. A vote that did arrive still counts.
            if (!mReqPool.ContainsKey(owner) && Room.FindPlayer(owner) is null)
            {
                Close();
                return;
            }
            if (!mReqPool.ContainsKey(me.PlayerId) && (IsOwner ? Chosen() : mReqPool.GetValueOrDefault(owner)) is { } decision) SendMultiPlayContinueRequest(me.PlayerId, decision);
            if (!mReqPool.TryGetValue(me.PlayerId, out var own) || Room.GetCurrentRoomPlayerList().Exists(one => one.start && !mReqPool.ContainsKey(one.PlayerId))) return;
            Close();
            // Records compare by value, so the flag, the seed and the list of units must all
            // match, also in votes of players who have left since.
            if (mReqPool.Values.Any(other => other != own)) return;
            if (own.flag) ExecContinue(own.seed);
            else Cancel();
        }

        private static MultiPlayContinueRequest? Chosen() => SelectedMultiPlayContinue == EMultiPlayContinue.PENDING ? null : new(
            SelectedMultiPlayContinue == EMultiPlayContinue.CONTINUE, MultiPlayBattleCont?.btlinfo?.seed ?? 0, string.Join(',', SelectedMultiPlayerUnitIDs));

        /// <summary>
        /// A missing or unreadable seed becomes 0. Negative units are dropped, so the -1 sent for
        /// an empty list becomes an empty list again and equals the sender's own vote.
        /// </summary>
        private static MultiPlayContinueRequest Read(MultiPlayRecvData message) => new(message.uid != 0,
            int.TryParse(message.s?.FirstOrDefault(), CultureInfo.InvariantCulture, out int seed) ? seed : 0, string.Join(',', (message.u ?? []).Where(static unit => unit >= 0)));

        private void SendMultiPlayContinueRequest(int playerID, MultiPlayContinueRequest decision)
        {
            mReqPool[playerID] = decision;
            // "3,5" gives two inputs; an empty list gives one with -1, because without an input
            // the seed would have nothing to travel in.
            var units = decision.units.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).DefaultIfEmpty(-1);
            self.Tell(EMultiPlayRecvDataHeader.CONTINUE, decision.flag ? 1 : 0,
                [.. units.Select(unit => new MultiPlayInput { u = unit, s = $"{decision.seed}", i = $"{self.Core.BtlID}" })]);
        }

        protected abstract void OpenUI(bool roomOwner);

        protected abstract void CloseUI(bool roomOwner);

        protected abstract void ExecContinue(int seed);

        protected abstract void Cancel();

        private int Open(int owner)
        {
            (SelectedMultiPlayContinue, SelectedMultiPlayerUnitIDs, mRoomOwnerPlayerID) = (EMultiPlayContinue.PENDING, [], owner);
            mReqPool.Clear();
            OpenUI(IsOwner);
            return owner;
        }

        private void Close()
        {
            // Must come before the owner is cleared, as IsOwner depends on it.
            CloseUI(IsOwner);
            mRoomOwnerPlayerID = null;
        }

        /// <param name="units">The numbers of those who stand up, with commas between.</param>
        private sealed record MultiPlayContinueRequest(bool flag, int seed, string units);
    }
}
