namespace Server.Tests;

/// <summary>A request that keeps the text of its answer.</summary>
internal sealed class Plain : WebAPI
{
    public Plain(string name, string parameters)
    {
        this.name = name;
        body = GetRequestString(parameters);
        callback = answer =>
        {
            Answer = answer.text;
            VIDA.Network.RemoveAPI();
            VIDA.Network.ResetError();
        };
    }

    public string? Answer { get; private set; }
}
