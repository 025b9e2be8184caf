namespace Fivelane.Engine;

/// <summary>An asset whose public fields are filled from a JSON file of the package.</summary>
public abstract class RecordAsset : EngineObject;
