namespace VIDA;

public partial class GameSettings
{
    public ColorSettings Colors = new();

    public Color32 Buff_TextTopColor = new(202, 246, 220);
    public Color32 Buff_TextBottomColor = new(122, 224, 184);
    public Color32 Debuff_TextTopColor = new(255, 205, 190);
    public Color32 Debuff_TextBottomColor = new(255, 162, 136);
    public Color32 FailCondition_TextTopColor = new(236, 214, 250);
    public Color32 FailCondition_TextBottomColor = new(210, 174, 242);

    /// <summary>What colours mean on the battle map.</summary>
    [Serializable]
    public sealed class ColorSettings
    {
        public Color Enemy = new Color32(226, 85, 58);
        public Color Player = new Color32(79, 141, 255);
        public Color Helper = new Color32(42, 154, 116);
        public Color DamageDigits = Color.White;
        public Color HealDigits = new Color32(111, 220, 168);
        public Color CriticalDigits = new Color32(255, 197, 61);
        public Color WalkableArea = new Color32(134, 173, 255, 199);
        public Color StartGrid = new Color32(255, 218, 122, 199);
        public Color AttackArea = new Color32(255, 70, 110, 165);
        public Color AttackArea2 = new Color32(255, 84, 54, 235);
        public Color ChargeAreaGrn = new Color32(42, 154, 116, 150);
        public Color ChargeAreaRed = new Color32(226, 85, 58, 150);
    }
}
