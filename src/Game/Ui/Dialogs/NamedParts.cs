namespace VIDA;

// Layouts that screens fill themselves: all that they need is to find the parts.

public class Win_Btn_YN_FL : UIDraft
{
    public Label? Text_Message;
    public Button? Btn_No, Btn_Yes;
}

public class Win_Btn_YN_FL_C : Win_Btn_YN_FL;

public class Win_Message_Flx : UIDraft
{
    public Label? Text_Message;
}

public class CmnMessage_Flx : Win_Message_Flx;

public class CmnBtn : UIDraft
{
    public Label? Text;
}

public class MenuList_Item : UIDraft
{
    public Label? Text_Menu;
}

public class SelectWorld : UIDraft
{
    public Button? World_Item;
    public Label? Text_WorldName, Text_MenuTitle;
    public Button? Btn_Decide;
}

public class Title : UIDraft
{
    public Button? Button_TapStart, Button_NewGame;
}
