namespace VIDA;

/// <summary>A card that the player owns. Experience raises its level, awakening the cap of its level, trust its reward.</summary>
public partial class ConceptCardData
{
    public const int NO_EQUIPED_INDEX = 255;

    private long mUniqueID;
    private int mLv;
    private int mExp;
    private int mTrust;
    private bool mFavorite;
    private int mTrustBonus;
    private int mTrustBonusCount;
    private int mAwakeCount;
    private ConceptCardParam mConceptCardParam;
    private Gifts? mGifts;
    private byte mEquipedSlotIndex = NO_EQUIPED_INDEX;

    public long UniqueID => mUniqueID;
    public int Lv => mLv;
    public int Exp => mExp;
    public int Trust => mTrust;
    public bool Favorite => mFavorite;
    public int TrustBonus => mTrustBonus;
    public int TrustBonusCount => mTrustBonusCount;
    public ConceptCardParam Param => mConceptCardParam;
    public List<ConceptCardEquipEffect>? EquipEffects => Given.Effects;
    public SkillData? LeaderSkill => Given.LeaderSkill;

    /// <summary>0 is the main slot, 1 the sub slot.</summary>
    public int EquipedSlotIndex => mEquipedSlotIndex;

    public int Rarity => mConceptCardParam.rare;
    public int AwakeCount => Math.Min(mAwakeCount, mConceptCardParam.AwakeCountCap);
    public int AwakeLevel => AwakeCount * Master.FixParam.CardAwakeUnlockLevelCap;

    /// <summary>The level cap now.</summary>
    public int CurrentLvCap => mConceptCardParam.lvcap + AwakeLevel;

    /// <summary>The level cap of the fully awakened card.</summary>
    public int LvCap => mConceptCardParam.lvcap + AwakeLevelCap;

    public int AwakeLevelCap => mConceptCardParam.AwakeLevelCap;
    public bool IsEnableAwake => mConceptCardParam.IsEnableAwake;
    public int AwakeCountCap => mConceptCardParam.AwakeCountCap;
    public string? LeaderSkillName => mConceptCardParam?.leader_skill;
    public bool IsEquipedMainSlot => mEquipedSlotIndex == 0;
    public bool IsEquipedSubSlot => mEquipedSlotIndex is not (0 or NO_EQUIPED_INDEX);

    /// <summary>Percent that the sub slot takes off the effects that are marked for it.</summary>
    public int CurrentDecreaseEffectRate =>
        MasterParam.Current?.FixParam.ConceptcardSlot2DecRate?.ElementAtOrDefault(mAwakeCount) ?? ConceptCardEffectDecreaseInfo.DECREASE_RATE_DEFAULT;

    public int SellGold => Grown(mConceptCardParam.sell, Master.FixParam.CardSellMul);
    public int MixExp => Grown(mConceptCardParam.en_exp, Master.FixParam.CardExpMul);

    public int SellCoinItemNum => (int)Math.Round(
        Master.GetConceptCardCoinRate(AwakeCount) * mConceptCardParam.coin_item, MidpointRounding.AwayFromZero);

    private static MasterParam Master => GameManager.Instance.MasterParam;

    /// <summary>Worked out when somebody first asks: of the many cards in an album, few are worn or looked at.</summary>
    private Gifts Given => mGifts ??= new Gifts(this);

    public bool Deserialize(JSON_ConceptCard json)
    {
        mUniqueID = json.iid;
        mExp = json.exp;
        mTrust = json.trust;
        mFavorite = json.fav != 0;
        mTrustBonus = json.trust_bonus;
        mAwakeCount = json.plus;
        mConceptCardParam = Master.GetConceptCardParam(json.iname) ?? throw new KeyNotFoundException<ConceptCardParam>(json.iname);
        mLv = CalcCardLevel();
        UpdateEquipEffect();
        return true;
    }

    public JSON_ConceptCard Serialize() => new()
    {
        iid = mUniqueID,
        iname = mConceptCardParam?.iname ?? "",
        exp = mExp,
        trust = mTrust,
        fav = mFavorite ? 1 : 0,
        trust_bonus = mTrustBonus,
        plus = mAwakeCount,
    };

    /// <summary>A card like this one that nobody wears.</summary>
    public ConceptCardData Clone()
    {
        var copy = new ConceptCardData();
        copy.Deserialize(Serialize());
        return copy;
    }

    public static ConceptCardData CreateConceptCardDataForDisplay(string iname)
    {
        var card = new ConceptCardData();
        card.Deserialize(new JSON_ConceptCard { iid = 1, iname = iname });
        return card;
    }

    public int CalcCardLevel() => Master.CalcConceptCardLevel(Rarity, mExp, CurrentLvCap);

    public void UpdateEquipEffect() => mGifts = null;

    /// <summary>The sum of what all effects give.</summary>
    public void UpdateStatus(BaseStatus fix, BaseStatus scale)
    {
        fix.Clear();
        scale.Clear();
        var (effectFix, effectScale) = (new BaseStatus(), new BaseStatus());
        foreach (var effect in EquipEffects ?? [])
        {
            effect.GetStatus(effectFix, effectScale);
            fix.Add(effectFix);
            scale.Add(effectScale);
        }
    }

    public void GetStatus(out BaseStatus fix, out BaseStatus scale) => (fix, scale) = (Given.Fix, Given.Scale);

    public int GetSortParam(ParamTypes types) => Given.Fix[types];

    public void SetTrust(int trust) => mTrust = trust;

    public void SetBonus(int bonus) => mTrustBonus = bonus;

    public void SetBonusCount(int bonusCount) => mTrustBonusCount = bonusCount;

    public void SetSlotIndex(int slotIndex) => mEquipedSlotIndex = (byte)slotIndex;

    public void ResetSlotIndex() => mEquipedSlotIndex = NO_EQUIPED_INDEX;

    public static bool IsMainSlot(int conceptCardSlotIndex) => conceptCardSlotIndex == 0;

    /// <summary>Only a fully grown card lends its leader skill.</summary>
    public bool LeaderSkillIsAvailable() => LeaderSkill != null && AwakeCount >= AwakeCountCap && mLv >= LvCap;

    public int GetExpToLevelMax() => Master.GetConceptCardLevelExp(Rarity, CurrentLvCap) - mExp;

    public int GetTrustToLevelMax() => Master.GetConceptCardTrustMax(this) - mTrust;

    public ConceptCardTrustRewardItemParam? GetReward() => Master.GetTrustReward(mConceptCardParam.trust_reward)?.rewards?.FirstOrDefault();

    public UnitData? GetOwner(bool is_include_over_write = false)
    {
        if (!is_include_over_write && UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType))
            return UnitOverWriteUtility.GetOwner(this, GlobalVars.OverWritePartyType);
        return GameManager.Instance.Player.Units?.Find(unit => unit.IsEquipConceptCard(mUniqueID))
            ?? (is_include_over_write ? UnitOverWriteUtility.GetOwner(this) : null);
    }

    /// <summary>The id of whoever wears it in the current kind of party. Lists ask this of every card, so no unit is made for the answer.</summary>
    public long? GetOwnerId() => UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType)
        ? UnitOverWriteUtility.GetOwnerId(this, GlobalVars.OverWritePartyType)
        : GetOwner()?.UniqueID;

    /// <summary>Whether somebody wears it, in whatever party. Lists ask this of every card, so no unit is made for the answer.</summary>
    public bool IsWorn() => GameManager.Instance.Player.Units?.Exists(unit => unit.IsEquipConceptCard(mUniqueID)) == true || UnitOverWriteUtility.IsInLoadout(this);

    public override string ToString() => $"{base.ToString()}({mConceptCardParam?.name})";

    /// <summary>A price or gain that grows with each level above the first.</summary>
    private int Grown(int value, int percent) => value + value * (mLv - 1) * percent / 100;

    /// <summary>What a card as it is now gives to its wearer.</summary>
    private sealed class Gifts
    {
        private BaseStatus? fix, scale;
        private readonly ConceptCardData card;

        public Gifts(ConceptCardData card)
        {
            this.card = card;
            Effects = card.mConceptCardParam.effects?.Select(param =>
            {
                var effect = new ConceptCardEquipEffect();
                effect.Setup(card, param, card.mLv, card.LvCap, card.AwakeCount, card.AwakeCountCap);
                return effect;
            }).ToList();
            if (string.IsNullOrEmpty(card.mConceptCardParam.leader_skill)) return;
            LeaderSkill = new SkillData();
            LeaderSkill.Setup(card.mConceptCardParam.leader_skill, 1);
        }

        public List<ConceptCardEquipEffect>? Effects { get; }
        public SkillData? LeaderSkill { get; }
        public BaseStatus Fix => Sum().Fix;
        public BaseStatus Scale => Sum().Scale;

        private (BaseStatus Fix, BaseStatus Scale) Sum()
        {
            if (fix is null || scale is null) card.UpdateStatus(fix = new(), scale = new());
            return (fix, scale);
        }
    }
}
