namespace VIDA;

public partial class MultiPlayResumeManipulateBreak
{
    public string iname;
}
