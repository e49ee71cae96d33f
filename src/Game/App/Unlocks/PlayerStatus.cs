namespace VIDA;

/// <summary>Names the parts of a window that shows how the player stands. They fill themselves.</summary>
public class PlayerStatus : UIDraft
{
    public Label? Text_PlayerName;
    public Label? Text_LevelNum;
    public Label? Text_Point_Current;
    public Label? Text_Point_Max;
    public Label? Text_Timer;
    public Label? Text_KakinItemNum;
    public Label? Text_GoldNum;
    public Slider? Gauge_EXP;
    public Slider? Gauge_Shutsugeki;
}
