using static VIDA.Showing;
using static VIDA.Network;

namespace VIDA;

/// <summary>A request about a box of prizes. Its refusals leave by pins in a row: no such box, its own ones, out of period, closed.</summary>
public abstract class FlowNode_ReqBox<TBody>(params EErrCode[] own) : RequestNode<TBody> where TBody : class, new()
{
    public const int Success = 100, FirstRefusal = 200;

    protected static BoxGachaManager.BoxGachaStatus Status => BoxGachaManager.CurrentBoxGachaStatus ??= new();

    public override void OnActivate(int pinID) => Send(() => Request(pinID), Success);

    /// <summary>What the rewards of either game of the fair change for the player.</summary>
    internal static void Receive(Json_PlayerDataAll gains, JSON_TrophyProgress[]? trophies, JSON_TrophyProgress[]? bingo)
    {
        GrowthAnswer.Apply(gains);
        if (gains.artifacts != null) GameManager.Instance.Deserialize(gains.artifacts, differenceUpdate: true);
        PlayerNow.TrophyData.OverwriteTrophyProgress(trophies);
        PlayerNow.TrophyData.OverwriteTrophyProgress(bingo);
    }

    protected abstract WebAPI? Request(int pinID);

    protected override Action On(EErrCode code)
    {
        EErrCode[] refusals = [EErrCode.BoxGacha_NotExistBox, .. own, EErrCode.Genesis_OutOfPeriod, EErrCode.Advance_KeyClose];
        int index = Array.IndexOf(refusals, code == EErrCode.Advance_NotOpen ? EErrCode.Genesis_OutOfPeriod : code);
        return index >= 0 ? Leave(FirstRefusal + index) : Refuse;
    }
}
