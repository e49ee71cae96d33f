namespace VIDA;

/// <summary>Tells something under a title.</summary>
public class Win_Btn_Decide_Title_Flx : Win_Btn_Decide_Flx
{
    public Label? Text_Title;
}
