namespace Server.Tests;

/// <summary>Nodes by which the graphs of a unit's screens tell the server what has been set up.</summary>
public class UnitNodeTests : SeasonedTest
{
    private readonly List<int> left = [];

    public UnitNodeTests() => VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;

    [Fact]
    public void What_units_leave_alone_is_fetched_once_unless_asked_again()
    {
        var node = Node<FlowNode_ReqAutoInvalidSkillGet>(FlowNode_ReqAutoInvalidSkillGet.PIN_OUT_SUCCESS);
        int first = Asked(node, FlowNode_ReqAutoInvalidSkillGet.PIN_IN_REQUEST);
        int second = Asked(node, FlowNode_ReqAutoInvalidSkillGet.PIN_IN_REQUEST);
        int forced = Asked(node, FlowNode_ReqAutoInvalidSkillGet.PIN_IN_FORCE_REQUEST);

        Assert.Equal((1, 0, 1), (first, second, forced));
    }

    [Fact]
    public void Every_switch_for_automatic_battles_is_saved_however_fast_the_player_goes_on()
    {
        const string whole = InvalidSkillData.SYS_USE_INVALIDSKILL_KEY, other = nameof(EMasterAbilityType.OTHER_ABILITY);
        var units = GameManager.Instance.Player.Units!;
        var page = OpenSwitches(units[0]);

        page.EditInvalidSkill(whole, EInvalidSkillType.SETTING, true);
        page.EditInvalidSkill(other, EInvalidSkillType.OTHER, true);
        page.Refresh(units[1]);
        page.EditInvalidSkill(whole, EInvalidSkillType.SETTING, true);
        Until(() => !VIDA.Network.IsConnecting);

        string[][] saved = [.. units.Take(2).Select(unit => Saved(unit).invalid_skills.Single().skills.Select(static entry => entry.skill_iname).ToArray())];
        Assert.Equal([[whole, other], [whole]], saved);
    }

    [Fact]
    public void Automatic_battles_leave_a_skill_alone_in_every_job_but_what_is_worn_only_in_one()
    {
        const string worn = nameof(EMasterAbilityType.ARTIFACT1_ABILITY);
        var unit = GameManager.Instance.Player.Units![0];
        string skill = unit.CurrentJob!.LearnAbilitys[0].Param!.skills![0].iname;
        var page = OpenSwitches(unit);
        page.EditInvalidSkill(skill, EInvalidSkillType.SKILL, true);
        page.EditInvalidSkill(worn, EInvalidSkillType.ARTIFACT, true);
        bool[] before = [page.IsInvalidSkillState(skill), page.IsInvalidSkillState(worn)];

        unit.SetJobIndex(1);
        page.Refresh(unit);

        Assert.Equal([[true, true], [true, false]], new[] { before, [page.IsInvalidSkillState(skill), page.IsInvalidSkillState(worn)] });
    }

    [Fact]
    public void What_a_job_teaches_goes_into_a_free_slot_until_the_player_takes_it_out()
    {
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(static unit => unit.CurrentJob!.Rank == 1);
        Ask(new ReqJobRankupAll(unit.UniqueID, unit.UnitParam.jobsets![0], false, 1, 3, false, Nothing));
        player.Deserialize(Now.units);
        unit = player.FindUnitDataByUniqueID(unit.UniqueID)!;
        var learnt = unit.CurrentJob!.LearnAbilitys[^1];
        int slot = Array.IndexOf(JobData.ABILITY_SLOT_TYPES, learnt.Param!.slot, 1);
        Assert.Equal(learnt.UniqueID, unit.CurrentJob.AbilitySlots[slot]);

        unit.SetEquipAbility(slot, 0);
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        int requests = Asked(Node<FlowNode_SetAbility>(1), 0);

        Assert.Equal((1, 0), (requests, Saved(unit).jobs[0].select.abils[slot]));
    }

    [Fact]
    public void A_graph_takes_a_unit_through_its_growth()
    {
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(static unit => unit.CurrentJob!.Rank == 1);
        var job = unit.CurrentJob!;
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        GlobalVars.SelectedUnitJobIndex.Set(unit.JobIndex);
        GlobalVars.SelectedJobUniqueID.Set(job.UniqueID);
        GlobalVars.SelectedAbilityUniqueID.Set(job.AbilitySlots[0]);
        var before = Saved(unit);

        GlobalVars.UsedUnitExpItems = new() { [player.Items.First(static item => item is { ItemType: EItemType.ExpUpUnit, Num: > 0 }).ItemID!] = 1 };
        Asked(Node<FlowNode_AddUnitExp>(1), 0);
        for (int slot = 0; slot < JobData.MAX_RANKUP_EQUIPS; slot++)
        {
            GlobalVars.SelectedEquipmentSlot.Set(slot);
            Asked(Node<FlowNode_SetEquip>(1), 0);
        }
        Asked(Node<FlowNode_JobRankup>(1), 0);
        Asked(Node<FlowNode_AbilityRankUp>(1), 0);
        Asked(Node<FlowNode_ReqAbilityRankUp>(1), 0);

        var after = Saved(unit);
        Assert.True(after.exp > before.exp);
        Assert.Equal((before.jobs[0].rank + 1, before.jobs[0].abils[0].exp + 1), (after.jobs[0].rank, after.jobs[0].abils[0].exp));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Ranks_that_the_server_refuses_are_taken_back_and_paid_back(bool isClosedMeanwhile)
    {
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(static unit => unit.CurrentJob!.Rank == 1);
        long ability = unit.CurrentJob!.AbilitySlots[0];
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        GlobalVars.SelectedAbilityUniqueID.Set(ability);
        var before = Known();
        Ask(new ReqAbilityRankUp([new(ability, before.Left)], Nothing)); // on another device

        Asked(Node<FlowNode_AbilityRankUp>(1), 0);
        Asked(Node<FlowNode_AbilityRankUp>(1), 0);
        var (ahead, node) = (Known(), Node<FlowNode_ReqAbilityRankUp>(10008));
        if (isClosedMeanwhile)
        {
            node.OnActivate(0);
            Objects.Destroy(node.GameObject);
            Until(() => !VIDA.Network.IsConnecting);
        }
        else
        {
            Asked(node, 0);
        }

        Assert.Equal((before.Rank + 2, before), (ahead.Rank, Known()));

        (int Rank, int Left, int Gold) Known() => (unit.GetAbilityData(ability)!.Rank, player.AbilityRankUpCountNum, player.Gold);
    }

    [Fact]
    public void A_lesson_taken_after_hours_of_leisure_does_not_come_back_at_once()
    {
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(static unit => unit.CurrentJob!.Rank == 1);
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        GlobalVars.SelectedAbilityUniqueID.Set(unit.CurrentJob!.AbilitySlots[0]);
        Calendar.Ahead += TimeSpan.FromHours(2);
        _ = Now; // tells the time
        int all = player.AbilityRankUpCountNum;

        Asked(Node<FlowNode_AbilityRankUp>(1), 0);
        player.UpdateAbilityRankUpCount();

        Assert.Equal(all - 1, player.AbilityRankUpCountNum);
    }

    [Fact]
    public void A_rank_of_an_ability_is_suggested_when_it_teaches_something()
    {
        var player = GameManager.Instance.Player;
        var unit = player.Units!.First(static unit => unit.CurrentJob!.Rank == 1);
        var ability = unit.GetAbilityData(unit.CurrentJob!.AbilitySlots[0])!;
        List<int> suggested = [];
        while (ability.Rank < 9)
        {
            player.RestoreAbilityRankUpCount();
            if (player.ShouldRankUp(ability)) suggested.Add(ability.Rank + 1);
            player.RankUpAbility(ability);
        }

        Assert.Equal(ability.LearningSkills!.Select(static skill => skill.locklv).Where(static rank => rank is > 1 and < 10), suggested);
    }

    [Theory]
    [InlineData("", "Sabet Wick Umbrey Colm")]
    [InlineData("ELEM:thunder", "Sabet Wick")]
    [InlineData("ELEM:Thunder RARE:4", "Sabet")]
    [InlineData("ELEM:Dark ELEM:Water", "Umbrey Colm")]
    public void Filters_of_one_kind_add_up_and_those_of_several_narrow(string filters, string left)
    {
        List<UnitData> units = [.. new[] { "SABET", "WICK", "UMBREY", "COLM" }.Select(static name =>
        {
            var unit = new UnitData();
            unit.Setup("UN_V2_" + name, 0, 0, 0, elem: GameManager.Instance.MasterParam.GetUnitParam("UN_V2_" + name).element);
            return unit;
        })];

        GetUnitWindow.FilterUnits(units, filters.Split(' ', StringSplitOptions.RemoveEmptyEntries));

        Assert.Equal(left, string.Join(' ', units.Select(static unit => unit.UnitParam.name)));
    }

    [Theory, InlineData(FlowNode_CreateItem.PIN_IN_REQUEST), InlineData(FlowNode_CreateItem.PIN_IN_ONE_TAP)]
    public void Without_a_server_equipment_is_made_at_once(int pin)
    {
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Offline;
        var player = GameManager.Instance.Player;
        var item = GameManager.Instance.MasterParam.Items!.First(item => player.CheckCreateItem(item) == CreateItemResult.CanCreate && player.CheckEnableCreateItem(item));
        var (owned, gold) = (player.GetItemAmount(item.iname), player.Gold);
        GlobalVars.SelectedCreateItemID = item.iname;

        Node<FlowNode_CreateItem>(FlowNode_CreateItem.PIN_OUT_SUCCESS).OnActivate(pin);

        Assert.Equal((owned + 1, gold - item.Recipe!.cost), (player.GetItemAmount(item.iname), player.Gold));
        Assert.Empty(left);
    }

    private AutoInvalidSkillEditWindow OpenSwitches(UnitData unit)
    {
        var page = Objects.Copy(AssetManager.Load<GameObject>("UI/AutoInvalidSkillEdit")!).Get<AutoInvalidSkillEditWindow>()!;
        AutoInvalidSkillEditWindow.SelectApplyType = EInvalidSkillApplyType.COMMON;
        Frame();
        page.Refresh(unit);
        Until(() => GlobalVars.IsInvalidSkillRequested);
        return page;
    }

    private Json_Unit Saved(UnitData unit) => Now.units.Single(other => other.iid == unit.UniqueID);

    private int Asked(FlowNode node, int pin)
    {
        int ticket = VIDA.Network.TicketID;
        left.Clear();
        node.OnActivate(pin);
        Until(() => left.Count > 0);
        return VIDA.Network.TicketID - ticket;
    }

    private T Node<T>(int output) where T : FlowNode, new()
    {
        var screen = new GameObject("screen");
        var node = screen.Add<T>();
        var exit = screen.Add<Exit>();
        exit.Left = left;
        node.OutputLinks = [new FlowNode.Link { Dest = exit, SrcPinID = output, DestPinID = output }];
        Frame();
        return node;
    }

    private sealed class Exit : FlowNode
    {
        public List<int> Left = [];

        public override void OnActivate(int pinID) => Left.Add(pinID);
    }
}
