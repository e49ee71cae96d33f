namespace VIDA;

/// <summary>After a battle: the damage done, then the player's sum, then what has fallen off the boss. The window's graph leads from one to the next.</summary>
[Pin(PIN_IN_START_ATTACK_DAMAGE, "Start Attack Damage", PinTypes.Input, 1)]
[Pin(PIN_IN_SKIP_ATTACK_DAMAGE, "Skip Attack Damage", PinTypes.Input, 2)]
[Pin(PIN_IN_START_TOTAL_DAMAGE, "Start Total Damage", PinTypes.Input, 11)]
[Pin(PIN_IN_SKIP_TOTAL_DAMAGE, "Skip Total Damage", PinTypes.Input, 12)]
[Pin(PIN_IN_START_REWARD, "Start Reward", PinTypes.Input, 21)]
[Pin(PIN_IN_SKIP_REWARD, "Skip Reward", PinTypes.Input, 22)]
[Pin(PIN_IN_FINISH_ALL_EFFECT, "Finish All Effect", PinTypes.Input, 41)]
[Pin(PIN_OUT_FINISH_ATTACK_DAMAGE, "Finish Attack Damage", PinTypes.Output, 101)]
[Pin(PIN_OUT_FINISH_TOTAL_DAMAGE, "Finish Total Damage", PinTypes.Output, 102)]
[Pin(PIN_OUT_FINISH_REWARD, "Finish Reward", PinTypes.Output, 103)]
[Pin(PIN_OUT_FINISH_ALL_EFFECT, "Finish All Effect", PinTypes.Output, 105)]
public partial class WorldRaidBattleResult : Screen
{
    public const int PIN_IN_START_ATTACK_DAMAGE = 1, PIN_IN_SKIP_ATTACK_DAMAGE = 2, PIN_IN_START_TOTAL_DAMAGE = 11, PIN_IN_SKIP_TOTAL_DAMAGE = 12;
    public const int PIN_IN_START_REWARD = 21, PIN_IN_SKIP_REWARD = 22, PIN_IN_FINISH_ALL_EFFECT = 41;
    public const int PIN_OUT_FINISH_ATTACK_DAMAGE = 101, PIN_OUT_FINISH_TOTAL_DAMAGE = 102, PIN_OUT_FINISH_REWARD = 103, PIN_OUT_FINISH_ALL_EFFECT = 105;

    /// <summary>A lot of a lottery that wins nothing.</summary>
    private const string ITEM_INAME_REWARD_EMPTY = "NONE";

    public GameObject? Won, RewardParent;

    /// <summary>Who led the party.</summary>
    public GameObject? CharacterImage;
    public WorldRaidRewardCell? RewardIconBase;

    /// <summary>The word for a boss that still stands.</summary>
    public GameObject? Struck;

    /// <summary>Shown instead of the damage when the raid ended meanwhile, so that the battle counts for nothing.</summary>
    public GameObject? Over;
    public WorldRaidBossIcon? Boss;
    public DamageCounter? AttackDamage, TotalDamage;

    /// <summary>The lines of both.</summary>
    public GameObject[] Counts = [];

    private readonly StateMachine<WorldRaidBattleResult> mStateMachine;
    private bool? mIsOver;

    public WorldRaidBattleResult() => mStateMachine = new(this);

    private static ReqWorldRaidBtlEnd.Response? BattleEnd => Hub.RecentWorldRaidBtlEndParam;

    private bool IsOver => mIsOver ??= WorldRaidManager.GetCurrentWorldRaidParam()?.Iname != GlobalVars.CurrentWorldRaidIname.Get() || !WorldRaidManager.IsWithinChallenge();

    public override void Activated(int pinID)
    {
        if (IsOver) return;
        switch (pinID)
        {
            case PIN_IN_START_ATTACK_DAMAGE: mStateMachine.GotoState<State_AttackDamage>(); break;
            case PIN_IN_START_TOTAL_DAMAGE: mStateMachine.GotoState<State_TotalDamage>(); break;
            case PIN_IN_START_REWARD: mStateMachine.GotoState<State_DisplayReward>(); break;
            case PIN_IN_FINISH_ALL_EFFECT: Finish(PIN_OUT_FINISH_ALL_EFFECT); break;
            case PIN_IN_SKIP_ATTACK_DAMAGE or PIN_IN_SKIP_TOTAL_DAMAGE or PIN_IN_SKIP_REWARD: mStateMachine.Command("skip"); break;
        }
    }

    protected override void Start()
    {
        if (BattleEnd is not { boss_info: { } json }) return;
        GameUtility.SetGameObjectActive(Over, IsOver);
        if (IsOver)
        {
            foreach (var part in (GameObject?[])[Won, Struck, Boss.OrNull()?.GameObject, .. Counts]) GameUtility.SetGameObjectActive(part, false);
            return;
        }
        var boss = new WorldRaidBossData();
        boss.Deserialize(json);
        Boss.OrNull()?.SetUp(boss);
        GameUtility.SetGameObjectActive(Won, boss.IsBeaten);
        GameUtility.SetGameObjectActive(Struck, !boss.IsBeaten);
        if (!CharacterImage) return;
        DataSource.Bind(CharacterImage!, SceneBattle.Instance.OrNull()?.Battle?.Leader?.UnitData);
        GameParameter.UpdateAll(CharacterImage!);
    }

    protected override void Update() => mStateMachine.Update();

    // The graph answers at once with the next start, so the state has to be left before it hears of the end.
    private void Finish(int pin)
    {
        mStateMachine.GotoState<State_Idle>();
        Fire(pin);
    }
}
