namespace VIDA;

/// <summary>Chapters that all open together. Those that the player can't enter show, too, and tell why.</summary>
public class GenesisChapterSelector() : MapEventSelector(GenesisChapterManager.Instance)
{
    public override void Activated(int pinID)
    {
        Window!.SetActive(true);
        SelBaseItem.Choices((Hub.GenesisChapterParamList ?? []).Select(static one => Hub.FindArea(one.AreaId)).OfType<ChapterParam>(), OnSelectItem);
    }

    private void OnSelectItem(ChapterParam chapter)
    {
        if (chapter.IsDateUnlock(Now) && chapter.IsQuestCondition()) Enter(chapter);
        else UIUtility.SystemMessage(chapter.quests[0].WhyClosed(), null);
    }
}

/// <summary>Marks the bound chapter while it is out of season, or waits for another.</summary>
public class GenesisChapterSelectorItem : Component, IGameParameter
{
    public GameObject? GoLock;
    public Label? Reason;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<ChapterParam>(GameObject, null) is not { } chapter) return;
        bool isOutOfPeriod = !chapter.IsDateUnlock(Network.GetServerTime());
        GameUtility.SetGameObjectActive(GoLock, isOutOfPeriod || !chapter.IsQuestCondition());
        GameUtility.SetText(Reason, LocalizedText.Get(isOutOfPeriod ? "sys.EVENT_CLOSED" : "sys.EVENT_WAITS"));
    }
}
