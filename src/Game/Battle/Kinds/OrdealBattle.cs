namespace VIDA;

/// <summary>Too much for one team: the next comes in when one has fallen.</summary>
internal sealed class OrdealBattle() : QuestBattle(QuestTypes.Ordeal)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Ordeal;
    public override RestorePoints Room => RestorePoints.Ordeal;
    public override bool MayContinue => false;
    protected override BtlEndTypes Ending => BtlEndTypes.ordeal;

    public override WebAPI? Start(BattleChoice choice, Network.ResponseCallback reply) => new ReqBtlOrdealReq(choice.Quest.iname, GlobalVars.OrdealSupports, reply);
}
