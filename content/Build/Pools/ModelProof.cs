namespace Fivelane.Content;

/// <summary>Finds what worlds want pieces of, though nothing built its model. That is known only once all models are there.</summary>
public static class ModelProof
{
    public static IEnumerable<ContentFault> Find(Sources sources, string package)
    {
        var plans = sources.File(PoolsStep.Plans);
        var models = Catalogue.Read(sources.File(Catalogue.File)).ToDictionary(r => r.Kind.ToString(), r => $"{r.Folder}/{r.Path}.tree");
        return
            from line in Catalogue.Lines(plans)
            where Catalogue.Heading(line.Line) is null
            from kind in line.Line.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(models.ContainsKey)
            where !File.Exists(Path.Combine(package, models[kind]))
            select plans.Fault(line.Number, $"{kind} has no model: it needs a line in {PropsStep.Props} or a class with {nameof(IModelSet)}");
    }
}
