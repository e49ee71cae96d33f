namespace VIDA;

/// <summary>What beaten bosses have left for the player.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, 0)]
[Pin(PIN_IN_RECEIVE_ALL, "Receive All", PinTypes.Input, 1)]
[Pin(PIN_OUT_RECEIVE, "Received", PinTypes.Output, 10)]
public class GuildRaidMailBox : GuildRaidScreen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_RECEIVE_ALL = 1, PIN_OUT_RECEIVE = 10;

    public Button ReceiveAllButton;
    public GuildRaidMailBoxItem mTemplate;
    public GameObject Nothing;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_RECEIVE_ALL)
        {
            Receive(Raid.MailCurrentPageItemList);
            return;
        }
        mTemplate.Repeat(Raid.MailCurrentPageItemList, static (row, mail) => row.Setup(mail));
        ReceiveAllButton.Interactable = Raid.IsReceiveMail;
        Nothing.SetActive(!Raid.IsReceiveMail);
    }

    public void OnReceiveItem(GameObject row) => Receive([BoundAt<GuildRaidMailListItem>(row)!]);

    private void Receive(List<GuildRaidMailListItem> mails)
    {
        Raid.MailReceivingIdList = mails.ConvertAll(static mail => mail.MailId);
        Fire(PIN_OUT_RECEIVE);
    }
}

/// <summary>A present, and the boss that left it.</summary>
public class GuildRaidMailBoxItem : GuildRewardTier
{
    public void Setup(GuildRaidMailListItem mail)
    {
        var hub = GameManager.Instance;
        var boss = hub.GetGuildRaidBossParam(mail.BossId);
        DataSource.Bind(GameObject, mail);
        GuildRaidScreen.BindBoss(GameObject, boss);
        Setup(boss?.Name ?? "", GuildRaidScreen.RewardsOf(hub.GetGuildRaidRewardParam(mail.RewardId)));
    }
}
