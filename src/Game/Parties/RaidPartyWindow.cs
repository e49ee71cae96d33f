namespace VIDA;

/// <summary>The party for a boss of the hunt, or of the guild's raid. There, one that goes on from the last boss can't be changed.</summary>
[Pin(PIN_OUTPUT_RAIDBOSS_BP_RECOVER, "Buy attempts", PinTypes.Output)]
public class RaidPartyWindow : PartyWindow2
{
    public const int PIN_OUTPUT_RAIDBOSS_BP_RECOVER = 1010;

    public override int AvailableMainMemberSlots => 5;

    private bool IsHunt => mCurrentPartyType == EditPartyTypes.Raid;

    protected override void Init()
    {
        mIsLockCurrentParty = !IsHunt && GuildRaidManager.Instance is { BattleType: GuildRaidBattleType.Main, IsForcedDeck: true };
        base.Init();
    }

    protected override void OverrideLoadTeam()
    {
        var team = new PartyEditData("", Player.FindPartyOfType(PlayerPartyTypes.GuildRaid));
        team.SetUnitsForce([.. GuildRaidManager.Instance!.ForcedDeck!]);
        mGuestUnit.Clear();
        (mTeams, mCurrentTeamIndex, mMaxTeamCount) = ([team], 0, mCurrentPartyType.GetMaxTeamCount());
        ValidateSupport(mMaxTeamCount);
    }

    protected override bool CheckMember(int numMainUnits)
    {
        if (numMainUnits < 1 || CurrentParty!.Units[0] is not null) return base.CheckMember(numMainUnits);
        UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.LEADERNOTSET"), null);
        return false;
    }

    protected override void PostForwardPressed()
    {
        if (IsHunt) GoHunting(RaidManager.Instance!);
        else GoRaiding(GuildRaidManager.Instance!);
    }

    /// <summary>Whoever only begins to help needs no attempt.</summary>
    private void GoHunting(RaidManager hunt)
    {
        if (hunt.RaidBp > 0 || hunt.SelectedRaidOwnerType == RaidOwnerType.Rescue_Temp) base.PostForwardPressed();
        else hunt.OfferTries(() => Fire(PIN_OUTPUT_RAIDBOSS_BP_RECOVER));
    }

    private void GoRaiding(GuildRaidManager raid)
    {
        bool counts = raid.BattleType == GuildRaidBattleType.Main;
        if (counts && raid is { CurrentBp: <= 0, IsForcedDeck: false })
            UIUtility.SystemMessage(LocalizedText.Get(raid.MaxBp == raid.ChallengedBp ? "sys.GUILDRAID_BP_EMPTY" : "sys.GUILDRAID_CHALLENGEBP_EMPTY"), null);
        else if (counts && raid.CurrentBossInfo is { } boss && Hub.IsGuildRaidBossHpWarning(boss.BossId, boss.CurrentHP))
            UIUtility.ConfirmBox(LocalizedText.Get("sys.GUILDRAID_HP_MESSAGE"), _ => base.PostForwardPressed(), null);
        else base.PostForwardPressed();
    }
}
