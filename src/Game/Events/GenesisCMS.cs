namespace VIDA;

/// <summary>Genesis times that the server sends in place of those of master data.</summary>
public partial class GenesisCMS
{
    private bool mUseCMS;
    private GenesisParam[]? mGenesisParams;

    public bool UseCMS => mUseCMS;
    public GenesisParam[]? GenesisParams => mGenesisParams;

    public void Deserialize(JSON_GenesisCMS? json)
    {
        if (json == null) return;
        mUseCMS = json.use_cms == 1;
        MasterRows.ToArray(ref mGenesisParams, json.genesis_list, (GenesisParam param, JSON_GenesisParam row) => param.Deserialize(row));
    }
}
