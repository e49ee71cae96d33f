namespace VIDA;

/// <summary>A list that turns pages.</summary>
public interface IPagination
{
    void NextPage();

    void PrevPage();
}
