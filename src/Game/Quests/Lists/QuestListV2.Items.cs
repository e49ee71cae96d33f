namespace VIDA;

// The rows of the list, and what tapping them does.
public partial class QuestListV2
{
    private const string DetailPath = "UI/QuestDetail", LayoutFolder = "QuestListItems/";

    public void RefreshItems()
    {
        ClearItems();
        if (!ItemTemplate) return;
        if (AreaInfo && !string.IsNullOrEmpty(GlobalVars.SelectedSection)) DataSource.Bind(AreaInfo!, Hub.FindArea(GlobalVars.SelectedSection));
        foreach (var quest in Descending ? Enumerable.Reverse(mQuests) : mQuests)
        {
            if (quest.difficulty != mDifficultyFilter || TemplateOf(quest) is not { } template) continue;
            var row = Objects.Copy(template);
            DataSource.Bind(row, quest);
            DataSource.Bind(row, Hub.FindAvailableRankingQuest(quest.iname));
            DataSource.Bind(row, Hub.FindQuestCampaigns(quest) is { Length: > 0 } campaigns ? campaigns : null);
            var item = row.RequireComponent<ListItemEvents>();
            (item.OnSelect, item.OnOpenDetail, item.OnCloseDetail) = (OnSelectItem, OnOpenItemDetail, OnCloseItemDetail);
            row.Transform.SetParent(Transform, keepWorld: false);
            row.SetActive(true);
            GameParameter.UpdateAll(row); // or it would first be seen as its template is
            AddItem(item);
        }
    }

    private GameObject? TemplateOf(QuestParam quest)
    {
        if (!string.IsNullOrEmpty(quest.ItemLayout))
        {
            if (!mListItemTemplates.TryGetValue(quest.ItemLayout, out var own))
                mListItemTemplates[quest.ItemLayout] = own = AssetManager.Load<GameObject>(LayoutFolder + quest.ItemLayout);
            if (own) return own;
        }
        bool isLimited = quest.GetChallangeLimit() >= 1;
        var template = (quest.IsPointQuest, quest.difficulty) switch
        {
            (true, QuestDifficulties.Extra) => isLimited ? StoryExtraQuestItem : NoLimitExtraQuestItem,
            (true, QuestDifficulties.Elite) => isLimited ? EliteQuestItem : NoLimitEliteQuestItem,
            (true, _) => isLimited ? EventTemplateLimit : ItemTemplate,
            (_, QuestDifficulties.Extra) => quest.CheckEnableChallange() ? StoryExtraQuestItem : StoryExtraQuestDisableItem,
            (_, QuestDifficulties.Elite) => quest.CheckEnableChallange() ? EliteQuestItem : EliteQuestDisAbleItem,
            _ when quest.IsScenario => ScenarioQuestItem,
            _ when quest.IsCombatPowerQuest => isLimited ? CombatPowerQuestLimitItem : CombatPowerQuestItem,
            _ when SpecialQuestItem && HasEliteQuest(quest) => SpecialQuestItem,
            _ when isLimited => EventTemplateLimit,
            _ when quest.IsExtra => ExtraQuestItem,
            _ => ItemTemplate,
        };
        return template.OrNull();
    }

    private void OnSelectItem(GameObject row)
    {
        if (ScrollRect && ListID != 0) mScrollPosCache[ListID] = ScrollRect!.VerticalPosition;
        GlobalVars.SelectedRankingQuestParam = DataSource.FindDataOfClass<RankingQuestParam>(row, null);
        if (DataSource.FindDataOfClass<QuestParam>(row, null) is not { } quest) return;
        if (!MayEnter(quest)) return;
        GlobalVars.SelectedQuestID = quest.iname;
        GlobalVars.LastQuestState.Set(quest.state);
        if (quest.IsScenario)
        {
            FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_STORY);
            return;
        }
        Objects.First<FlowNode_OnQuestSelect>()?.Selected();
    }

    /// <summary>Whether the player can set out for a quest. Else what it asks for is told.</summary>
    public bool MayEnter(QuestParam quest)
    {
        if (quest.CanEnter()) return true;
        if (quest.IsKeyQuest && !quest.IsKeyUnlock()) AskForKey(quest.Chapter!.CheckHasKeyItem() && quest.IsDateUnlock());
        else if (quest.IsCombatPowerQuest)
        {
            GlobalVars.SelectedQuestID = quest.iname;
            FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_COMBATPOWERQUEST_LOCK);
        }
        else TellMissingUnit(quest);
        return false;
    }

    private void TellMissingUnit(QuestParam quest)
    {
        if (!Hub.MasterParam.ContainsUnitID(quest.OpenUnit)) DebugUtility.Log("<color=yellow>QuestParam/Quest OpenUnit No Data!</color>");
        else if (!mExtraSystemMsg)
            mExtraSystemMsg = UIUtility.SystemMessage(LocalizedText.Get("sys.EXTRA_NOT_OPEN_MSG", Hub.MasterParam.GetUnitParam(quest.OpenUnit).name), null);
    }

    private void OnOpenItemDetail(GameObject row)
    {
        if (mDetailInfo || DataSource.FindDataOfClass<QuestParam>(row, null) is not { } quest) return;
        DetailTemplate = AssetManager.Load<GameObject>(DetailPath);
        if (!DetailTemplate) return;
        mDetailInfo = UIUtility.Instantiate(DetailTemplate!);
        DataSource.Bind(mDetailInfo, quest);
        DataSource.Bind(mDetailInfo, Hub.FindQuestCampaigns(quest) is { Length: > 0 } campaigns ? campaigns : null);
        mDetailInfo.SetActive(true);
    }

    private void OnCloseItemDetail(GameObject row)
    {
        if (!mDetailInfo) return;
        Objects.DestroyNow(mDetailInfo!);
        mDetailInfo = null;
    }
}
