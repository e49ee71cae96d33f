namespace VIDA;

public partial class Unit
{
    private const int FreshCounter = -1;

    public UnitInsp? CreateInsp(long aiid, int slot_no, bool valid, int check_ctr)
    {
        if (mUnitData?.CurrentJob?.Artifacts is null || GameManager.Instance.Player.FindArtifactByUniqueID(aiid) is not { } artifact) return null;
        return new UnitInsp(artifact, slot_no, valid, check_ctr);
    }

    /// <summary>Watches for an artifact's inspiration. In a new battle, how many uses it takes is drawn.</summary>
    public void EntryInspIns(long aiid, int slot_no, bool valid = false, int check_ctr = FreshCounter)
    {
        if (CreateInsp(aiid, slot_no, valid, check_ctr) is not { } insp) return;
        if (check_ctr < 0)
        {
            var param = insp.mArtifact.GetInspirationSkillDataBySlot(slot_no)?.InspSkillParam ??
                GameManager.Instance.MasterParam.GetInspirationSkillParam(insp.mArtifact.ArtifactParam?.insp_skill);
            insp.mCheckCtr = param?.GetCheckNum() ?? 1;
        }
        mInspInsList.Add(insp);
    }

    public bool GetInspSlotNo(ArtifactData? artifact, out int slot_no)
    {
        var insp = artifact is null ? null : mInspInsList.Find(insp => insp.mArtifact.UniqueID == artifact.UniqueID);
        slot_no = insp?.mSlotNo ?? 0;
        return insp is not null;
    }

    /// <summary>Counts a fitting use; true when the inspiration comes.</summary>
    public bool ApplyInspIns(ArtifactData? artifact)
    {
        if (artifact is null || mInspInsList.Find(insp => !insp.mValid && insp.mArtifact.UniqueID == artifact.UniqueID) is not { } insp) return false;
        if (insp.mCheckCtr != 0) insp.mCheckCtr--;
        return insp.mValid = insp.mCheckCtr < 1;
    }

    public bool EntryInspUse(long aiid)
    {
        if (!IsPartyMember || IsUnitFlag(EUnitFlag.IsHelp) || mInspUseList.Exists(insp => insp.mArtifact.UniqueID == aiid)) return false;
        if (CreateInsp(aiid, 0, false, 1) is not { } insp) return false;
        mInspUseList.Add(insp);
        return true;
    }

    public partial class DropItem
    {
        public bool isItem => itemParam is not null;
        public bool isConceptCard => conceptCardParam is not null;
        public string Iname => itemParam?.iname ?? conceptCardParam?.iname ?? "";
        public EBattleRewardType BattleRewardType =>
            isItem ? EBattleRewardType.Item : isConceptCard ? EBattleRewardType.ConceptCard : EBattleRewardType.None;

        public static bool IsNullOrEmpty(DropItem? drop) => drop is null || drop.num == 0 || !drop.isItem && !drop.isConceptCard;

        internal static List<DropItem> CopyAll(List<DropItem> items) =>
        [
            .. items.Where(static item => !IsNullOrEmpty(item))
                .Select(static item => new DropItem { itemParam = item.itemParam, conceptCardParam = item.conceptCardParam, num = item.num }),
        ];
    }

    public partial class UnitDrop
    {
        public bool IsEnableDrop() => !gained && (exp > 0 || gems > 0 || gold > 0 || items.Count > 0);

        public void Drop() => gained = true;

        public void CopyTo(UnitDrop other)
        {
            other.exp = exp;
            other.gems = gems;
            other.gold = gold;
            other.gained = gained;
            other.items = DropItem.CopyAll(items);
        }
    }

    public partial class UnitSteal
    {
        public bool IsEnableItemSteal() => !is_item_steeled && items.Count > 0;
        public bool IsEnableGoldSteal() => !is_gold_steeled;

        public void CopyTo(UnitSteal other)
        {
            (other.gold, other.is_item_steeled, other.is_gold_steeled) = (gold, is_item_steeled, is_gold_steeled);
            other.items = DropItem.CopyAll(items);
        }
    }
}
