namespace VIDA;

[Wire]
public partial class MultiPlayResumeManipulateBreak
{
    public string iname;
}
