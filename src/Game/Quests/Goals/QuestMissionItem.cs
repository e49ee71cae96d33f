namespace VIDA;

/// <summary>A row of a list of missions. Each of its widgets shows one value of the mission with the row's number.</summary>
public class QuestMissionItem : Component
{
    public GameParameter? Star;
    public GameParameter? FrameParam;
    public GameParameter? IconParam;
    public GameParameter? NameParam;
    public GameParameter? AmountParam;
    public GameParameter? ObjectigveParam;
    public GameParameter? ProgressBadgeParam;
    public GameParameter? ProgressCurrentParam;
    public GameParameter? ProgressTargetParam;

    public void SetGameParameterIndex(int index)
    {
        GameParameter?[] all =
        [
            Star, FrameParam, IconParam, NameParam, AmountParam, ObjectigveParam, ProgressBadgeParam, ProgressCurrentParam, ProgressTargetParam,
        ];
        foreach (var parameter in all)
            if (parameter) parameter!.Index = index;
    }
}
