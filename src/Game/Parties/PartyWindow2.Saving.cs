using System.Collections;

namespace VIDA;

// The server keeps the party; it learns of changes when the player leaves the screen.
public partial class PartyWindow2
{
    /// <summary>The last save failed, so that the next one happens even without a change.</summary>
    public static bool ForceUpdateBattleParty;

    protected bool mIsSaving;
    private Callback? mOnPartySaveSuccess;
    private Callback? mOnPartySaveFail;

    public delegate void Callback();

    public bool IsPartyDirty
    {
        get
        {
            var stored = StoredParty;
            return Enumerable.Range(0, stored.MAX_UNIT).Any(i => stored.GetUnitUniqueID(i) != (CurrentParty!.Units.ElementAtOrDefault(i)?.UniqueID ?? 0));
        }
    }

    private PartyData StoredParty => Player.FindPartyOfType(mCurrentPartyType.ToPlayerPartyType());

    protected void SaveParty(Callback? onSuccess, Callback? onFail = null)
    {
        Fire(PIN_OUTPUT_LOCK);
        (mIsSaving, mOnPartySaveSuccess, mOnPartySaveFail) = (true, onSuccess, onFail);
        if (!IsPartyDirty && !ForceUpdateBattleParty)
        {
            Fire(PIN_OUTPUT_UNLOCK);
            mIsSaving = false;
            onSuccess?.Invoke();
            return;
        }
        SaveTeamPresets();
        var stored = StoredParty;
        var mains = Members(stored.MAINMEMBER_START, stored.MAX_MAINMEMBER);
        var subs = Members(stored.SUBMEMBER_START, stored.SUBMEMBER_END + 1);
        for (int i = 0; i < stored.MAX_UNIT; i++)
        {
            var unit = i < stored.MAX_MAINMEMBER ? mains.ElementAtOrDefault(i) : subs.ElementAtOrDefault(i - stored.MAX_MAINMEMBER);
            stored.SetUnitUniqueID(i, unit?.UniqueID ?? 0);
        }
        Network.RequestAPI(new ReqParty(SavePartyCallback));

        // Places of the quest's own people are left out, so that those behind move forward.
        List<UnitData?> Members(int start, int end) =>
            [.. Enumerable.Range(start, end - start).Where(i => i < mSlotData.Count && !mSlotData[i].IsNpc).Select(i => CurrentParty!.Units[i])];
    }

    protected IEnumerator WaitForSave()
    {
        while (mIsSaving) yield return null;
    }

    /// <summary>The player leaves by the menu: what was changed is saved before the screen goes.</summary>
    protected bool OnHomeMenuChange()
    {
        if (mCurrentQuest?.IsGvG == true) return true;
        if (mInitialized && IsPartyDirty)
        {
            if (!mIsSaving) SaveParty(null);
            Hub.RegisterImportantJob(StartTask(WaitForSave()));
        }
        SaveInventory(false);
        return true;
    }

    private void SavePartyCallback(WWWResult www)
    {
        var taken = Answer.Take<Json_PlayerDataAll>(www, static body =>
        {
            if (body.player != null) Hub.Deserialize(body.player);
            Hub.Deserialize(body.parties);
            Player.Deserialize(body.party_decks);
            Player.Deserialize(body.invalid_units, (int)EInvalidSkillApplyType.COMMON);
        }, refused: _ => EndSaving(mOnPartySaveFail));
        if (taken is not null) EndSaving(mOnPartySaveSuccess);
    }

    private void EndSaving(Callback? next)
    {
        Fire(PIN_OUTPUT_UNLOCK);
        mIsSaving = false;
        next?.Invoke();
    }
}
